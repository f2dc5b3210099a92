return {
  [1036] = { "还没有能领的任务。", "No task is ready to claim." },
  [280007] = { "领取", "Claim" },
  [280008] = { "前往", "Go" },
}
