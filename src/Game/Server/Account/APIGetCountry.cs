/// <summary>Asks the game server in which country the player is.</summary>
public sealed class APIGetCountry : APIBase<APIGetCountryResult>
{
    public override string protocol => "country";
}
