/// <summary>
/// Asks the server to translate a text between two languages; the answer arrives as an
/// APIGetTextTranslateResult.
/// </summary>
public sealed class APIGetTranslate : APIBase<APIGetTextTranslateResult>
{
    public APIGetTranslate(string text, string from_language, string to_language)
    {
        AddField("text", text);
        AddField("from_language", from_language);
        AddField("to_language", to_language);
    }

    public override string protocol => "get_translate_text";
}
