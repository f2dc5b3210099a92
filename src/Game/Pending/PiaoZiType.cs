/*
 * Numbers floating-text kinds by position, from FangYu at 0 to GeDangPower at 11; inserting one
 * shifts those after it.
 */
namespace Lantern.Game.Pending;

public enum PiaoZiType { FangYu, GongJi, SuDu, BaoKang, GeDang, BaoJi, BaoShuang, ShangZeng, ShangJian, ShengMing, PoDang, GeDangPower }
