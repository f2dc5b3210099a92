return {
  "CS_LookRankInfo",
  "SC_LookRankInfoRet",
  "CS_ReqLevelPassRank",
  "SC_ReqLevelPassRankRet",
  "CS_ReqLevelRank",
  "SC_ReqLevelRankRet",
  "CS_ReqPvpRank",
  "SC_ReqPvpRankRet",
  "CS_Request_GuildRank",
  "SC_Response_GuildRank",
}
