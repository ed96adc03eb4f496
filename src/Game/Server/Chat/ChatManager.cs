/// <summary>What the chat's connection, its popup and its button share.</summary>
public static partial class ChatManager
{
    /// <summary>The sticker category that marks an example message.</summary>
    public const int CHAT_DEFAULT_STICKER_EXAMPLE_MSG = 9999;

    public const string topicTypeGlobal = "global", topicTypeCountry = "country";

    sealed class State
    {
        public string Global = "", Country = "";
        public bool Disabled;
        public DateTime TextBlock, StickerBlock;
    }

    static readonly PerStage<State> state = new(static () => new());

    /// <summary>The rooms' ids; empty until the server has named them.</summary>
    public static ref string globalTopicId => ref state.Value.Global;
    public static ref string countryTopicId => ref state.Value.Country;

    public static ref bool isDisableChat => ref state.Value.Disabled;

    /// <summary>When the player may send again, by the server's clock.</summary>
    public static ref DateTime timeBlockChat => ref state.Value.TextBlock;
    public static ref DateTime timeBlockEmoji => ref state.Value.StickerBlock;

    public static bool IsUnLock() => GameUtils.IsFeatureActiveBtn(TableManager.Instance.tableGlobal.chatUnlock) && !isDisableChat;

    /// <summary>In the game's language if there is a list for it, else in English, as the lookup named it.</summary>
    public static string CountryName()
    {
        string file = $"countries/{I18nManager.Instance.GetCurrentLanguage()}.json";
        var names = JsonUtils.ReadOrLog<Dictionary<string, string>>(Stage.Current.Content.ReadText(file) ?? "", file);
        return names?.GetValueOrDefault(DataLoginUtils.PlayerCountryCode) ?? DataLoginUtils.PlayerCountry;
    }
}
