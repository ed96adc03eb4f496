/// <summary>The server's description of a popup. The members are named as on the wire.</summary>
public sealed class EventPopupData
{
    EventPopupDataParams? parsed;

    public int id;
    public EVENT_POPUP_TYPE type;

    /// <summary>1: it opens at its first chance in a run, whatever its conditions say.</summary>
    public int force_view;

    /// <summary>2: "don't show today" holds it back. Otherwise "don't show again" does.</summary>
    public int check_type;

    /// <summary>Where its pack comes from; the layout in it lies at EventPopups/ and the name.</summary>
    public string asset_url = "";
    public string bundle_name = "";

    /// <summary>An <see cref="EventPopupDataParams"/> as JSON; may be empty.</summary>
    public string? show_condition;

    /// <summary>Null if there are no conditions or they cannot be read.</summary>
    public EventPopupDataParams? GetParams() =>
        parsed ??= JsonUtils.ReadOrLog<EventPopupDataParams>(show_condition ?? "", "GetParams");

    /// <summary>In seconds; -1 without a readable date.</summary>
    public double GetTimeShowToRemaining() => SecondsUntil(GetParams()?.time_show_to);

    /// <inheritdoc cref="GetTimeShowToRemaining"/>
    public double GetTimeCountDownRemaining() => SecondsUntil(GetParams()?.count_down);

    /// <summary>Whether the player can still get the gift of a pack in its buy-2-get-1 sale.</summary>
    public bool HasOpenSale() => GetParams()?.iap_pack_sale_ids?.Exists(pack => !EventBuy2Get1Manager.IsClaimReward(id, pack)) == true;

    static double SecondsUntil(string? time) => ServerTime.SecondsUntil(time) ?? -1;
}
