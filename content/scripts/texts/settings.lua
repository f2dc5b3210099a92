return {
  [11521101] = { "版本 {0}", "Version {0}" },
  [11521102] = { "复制好了。", "Copied." },
  [11521103] = { "先输入礼包码。", "Type a gift code first." },
}
