/**
 * Loads the code of each blog page when its function is called.
 */
export const blogScreens = {
  BlogHome: () => import('./home/BlogHome.vue'),
  BlogPost: () => import('./post/BlogPost.vue'),
  BlogPostList: () => import('./lists/BlogPostList.vue'),
}
