namespace Lobbyhop.Host.Layouts;

/// <summary>
/// Says that a text field names a thing of the content: "picture", "sound", "layout", "term", "person" ... The packer
/// fails when a layout names one there that does not exist.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NamesAttribute(string kind) : Attribute
{
    public string Kind => kind;
}

/// <summary>A thing of the content that a layout names.</summary>
/// <param name="File">Where the name is written, which may be a layout that gives it to another as a parameter.</param>
public readonly record struct NamedThing(string Kind, string Name, string File, int Line);
