export const blogScreens = {
  BlogPost: () => import('./post/BlogPost.vue'),
}
