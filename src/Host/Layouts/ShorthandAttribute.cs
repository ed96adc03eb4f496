namespace Lobbyhop.Host.Layouts;

/// <summary>
/// Makes a component's field an attribute of every thing. With [Shorthand("term")] on I18nText,
/// <c>&lt;text term="settings"/&gt;</c> stands for <c>&lt;text&gt;&lt;I18nText term="settings"/&gt;&lt;/text&gt;</c>.
/// </summary>
/// <param name="target">The field that is set; if left out, the one of that name.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ShorthandAttribute(string name, string? target = null) : Attribute
{
    public string Name => name;
    public string Field => target ?? name;
}
