/*
 * Reports searching as unavailable and ignores requests to go to the study house or to explore.
 */
namespace Lantern.Game.Pending;

public partial class StudyModule
{
    public static bool isCanSearch => false;
    public static void gotoStudyHouse() { }
    public static void gotoExplore() { }
}
