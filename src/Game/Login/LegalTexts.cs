namespace Lantern.Game.Login;

/// <summary>Shows the terms, the privacy notice and the age notice: the platform's pages where there is one, else our own texts.</summary>
public static class LegalTexts
{
    public const string UserAgreement = "useragreement", Privacy = "privacy", Age = "age";

    public static void Show(string page)
    {
        if (!AppConfig.Instance.isAccessPlatformSDK)
        {
            var text = Content.Text($"texts/legal/{page}.{DisplayLanguage.Pick("zh", "en")}.txt")!.Split('\n', 2);
            Tips.CreateTipsGameRule(text[0], text[1].Trim());
        }
        else if (page == Age) SDKManager.AgeIndication();
        else SDKManager.ShowPrivacy(page);
    }
}
