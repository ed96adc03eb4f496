/*
 * One row of the language list. UILanguage copies it and calls Init, which must come before Select
 * because Select reports to the controller given there.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A language to choose, in its own words.</summary>
public sealed class LanguageItem : Component
{
    public Button btnSelect = null!;
    public Node selectedObject = null!;
    public Label txtLanguage = null!;
    UILanguage controller = null!;

    public LanguageData data { get; private set; } = new();

    protected override void OnCreate() => btnSelect.AddListener(Select);

    public void Init(LanguageData data, UILanguage controller)
    {
        (this.data, this.controller) = (data, controller);
        txtLanguage.Text = I18nExtension.GetTextI18n(data.display);
    }

    public void Select()
    {
        // Marks this row itself; the controller then unmarks the others and changes the language.
        selectedObject.Active = true;
        controller.OnSelect(this);
        AudioManager.Instance.PlayButtonAudio();
    }

    public void UnSelect() => selectedObject.Active = false;
}
