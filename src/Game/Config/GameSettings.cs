using Lobbyhop.Host.Device;

/// <summary>What is decided for a build: "settings/game.json", read by the game and by the tool that packs its content.</summary>
public sealed class GameSettings
{
    static readonly PerStage<GameSettings> current = new(static () =>
        Stage.Current.Content.ReadText("settings/game.json") is { } text ? JsonUtils.DeserializeObject<GameSettings>(text)! : new());

    public static GameSettings Current => current.Value;

    /// <summary>For the data files. Those that were made with another one cannot be read.</summary>
    public string password = "";

    /// <summary>The game server's address; "/api" is the one that comes with the game.</summary>
    public string server = "/api";
    public string chat = "/socket.io/";
    public string translation = "/translate";
    public string remoteParameters = "/remote";

    /// <summary>Where players get a new version.</summary>
    public string storePage = "/pages/update";

    /// <summary>Says in which country the player is.</summary>
    public string countryLookup = "/lookup?fields=status,country,city,countryCode";

    /// <summary>A player's picture at the social network; {0} is the id there.</summary>
    public string socialPicture = "/social/{0}/picture?size=256";

    /// <summary>Where players' letters go.</summary>
    public string support = "support@lobbyhop.example";

    /// <summary>Goes into the digest of event scores. The server has to know it.</summary>
    public string scoreSalt = "";

    /// <summary>By what the ad, push and attribution services and the support desk know the game.</summary>
    public string adsAppKey = "10bb7a09";
    public string pushAppId = "6c6f6262-7968-4f70-8000-000000000001";
    public string pushProjectId = "100000000001";
    public AttributionSettings attribution = new();
    public SupportDeskAccount supportDesk = new(
        ApiKey: "10bb7a0910bb7a0910bb7a0910bb7a09",
        Domain: "help.lobbyhop.example",
        PlatformId: "lobbyhop-desktop-0000000000000000000000000000000001");

    /// <summary>Eight bytes, as hexadecimal digits.</summary>
    public string salt = "0000000000000000";
}
