/// <summary>The support desk, which is a set of web pages without a contact form; mails go through <see cref="SupportMail"/>.</summary>
public static class SupportDeskController
{
    /// <summary>The page has a section for each language, named by its code.</summary>
    public static void OnShowFAQsClick() =>
        UIUtils.forceOpenURL($"{GameSettings.Current.faqPage}#{I18nExtension.GetTextI18n("language_code")}");
}
