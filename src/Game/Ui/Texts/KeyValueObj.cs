/// <summary>A parameter of a text, as a layout gives it to <see cref="I18nText"/>.</summary>
public sealed class KeyValueObj
{
    public string key = "", value = "";
}
