namespace Lobbyhop.Host.Layouts;

/// <summary>
/// Makes a component's field an attribute of every thing. With [Shorthand("term")] on I18nText,
/// <c>&lt;text term="settings"/&gt;</c> stands for <c>&lt;text&gt;&lt;I18nText term="settings"/&gt;&lt;/text&gt;</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ShorthandAttribute(string name) : Attribute
{
    public string Name => name;
}
