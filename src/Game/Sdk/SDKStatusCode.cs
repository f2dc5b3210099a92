/*
 * Numbers that go into the code of an answer: zero for success, negative for everything else.
 * SDKForDesktop uses SUCCESS, FAIL and SDK_EXIT.
 */
namespace Lantern.Game.Sdk;

/// <summary>The codes in the platform's answers.</summary>
public static class SDKStatusCode
{
    public const int SUCCESS = 0;
    public const int FAIL = -2;
    public const int NO_INIT = -10;
    public const int NO_LOGIN = -11;
    public const int NO_NETWORK = -12;
    public const int INIT_FAIL = -100;
    public const int LOGIN_FAIL = -200;
    /// <summary>
    /// Shares -201 with the next constant, so the number alone does not tell which was meant.
    /// </summary>
    public const int LOGIN_ALPHA_CODE_MISSING = -201;
    public const int LOGIN_GAME_USER_AUTH_FAIL = -201;
    public const int LOGIN_GAME_USER_NETWORK_FAIL = -202;
    public const int LOGIN_GAME_USER_OTHER_FAIL = -203;
    public const int PAY_USER_EXIT = -500;
    public const int LOGIN_EXIT = -600;
    public const int SDK_OPEN = -700;
    public const int SDK_CLOSE = -701;
    public const int SDK_EXIT = -702;
    public const int UC_ACCOUNT = -801;
}
