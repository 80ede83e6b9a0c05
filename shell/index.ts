console.info('shell')
