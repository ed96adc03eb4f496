/// <summary>The device's language as servers name it, whatever language the game is set to.</summary>
static class SystemLanguage
{
    /// <summary>By the codes of the translation services, some of which are not the standard ones.</summary>
    static readonly Dictionary<string, string> names = new()
    {
        ["AF"] = "Afrikaans",
        ["AR"] = "Arabic",
        ["EU"] = "Basque",
        ["BY"] = "Belarusian",
        ["BG"] = "Bulgarian",
        ["CA"] = "Catalan",
        ["ZH"] = "Chinese",
        ["CS"] = "Czech",
        ["DA"] = "Danish",
        ["NL"] = "Dutch",
        ["EN"] = "English",
        ["ET"] = "Estonian",
        ["FO"] = "Faroese",
        ["FI"] = "Finnish",
        ["FR"] = "French",
        ["DE"] = "German",
        ["EL"] = "Greek",
        ["IW"] = "Hebrew",
        ["HU"] = "Hungarian",
        ["IS"] = "Icelandic",
        ["IN"] = "Indonesian",
        ["IT"] = "Italian",
        ["JA"] = "Japanese",
        ["KO"] = "Korean",
        ["LV"] = "Latvian",
        ["LT"] = "Lithuanian",
        ["NO"] = "Norwegian",
        ["PL"] = "Polish",
        ["PT"] = "Portuguese",
        ["RO"] = "Romanian",
        ["RU"] = "Russian",
        ["SH"] = "SerboCroatian",
        ["SK"] = "Slovak",
        ["SL"] = "Slovenian",
        ["ES"] = "Spanish",
        ["SV"] = "Swedish",
        ["TH"] = "Thai",
        ["TR"] = "Turkish",
        ["UK"] = "Ukrainian",
        ["VI"] = "Vietnamese",
    };

    public static string Name => names.GetValueOrDefault(DeviceCode, "Unknown");

    /// <summary>"EN" for a language that the translation services lack.</summary>
    public static string Code => names.ContainsKey(DeviceCode) ? DeviceCode : "EN";

    static string DeviceCode => Stage.Current.Device.Language.ToUpperInvariant() switch
    {
        "BE" => "BY",
        "HE" => "IW",
        "ID" => "IN",
        "NB" or "NN" => "NO",
        "SR" or "HR" or "BS" => "SH",
        var code => code,
    };
}
