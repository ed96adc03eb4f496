/// <summary>Lists the languages; the one that is tapped is spoken at once.</summary>
public sealed class UILanguage : UIPopup
{
    public Node languageRoot = null!;
    public LanguageItem languageItem = null!;
    readonly List<LanguageItem> listLanguageItems = [];

    public override void OnShow()
    {
        base.OnShow();
        foreach (var language in TableManager.Instance.tableLanguage.configs.Where(l => l.hide != 1)) AddItem(language);
        // If the current language is hidden or not in the table, the first row is selected, which
        // also switches the game to that language. With no rows nothing happens.
        string current = I18nManager.Instance.GetCurrentLanguage();
        (listLanguageItems.Find(i => i.data.name == current) ?? listLanguageItems.FirstOrDefault())?.Select();
    }

    void AddItem(LanguageData language)
    {
        var row = languageItem.Node.Copy(languageRoot);
        // Shows the copy even if the template row is inactive.
        row.Active = true;
        var item = row.Get<LanguageItem>()!;
        item.Init(language, this);
        listLanguageItems.Add(item);
    }

    public void OnSelect(LanguageItem selected)
    {
        foreach (var item in listLanguageItems)
            if (item != selected) item.UnSelect();
        // Changes nothing when OnShow selects the row of the current language.
        I18nManager.Instance.ChangeLanguage(selected.data.name);
    }
}
