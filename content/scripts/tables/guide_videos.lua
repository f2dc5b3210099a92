-- The company's own teaching films. Steps and screens choose one by "info"; its comments are filed under the id.
return {
  { id = 901, info = 1, name = "踩准拍子" },
  { id = 902, info = 2, name = "连击与热场" },
  { id = 903, info = 3, name = "换个天气" },
}
