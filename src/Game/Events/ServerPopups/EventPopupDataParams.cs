/// <summary>When a server popup shows, and what comes with it. Dates are on the server's clock.</summary>
public sealed class EventPopupDataParams
{
    /// <summary>The end of the timers in its window, on its map button and of its sale.</summary>
    public string? count_down;
    public string? time_show_to;

    /// <summary>The pack of its map button, and the layout in that pack.</summary>
    public string? button_url, button_bundle_name;

    /// <summary>1: the map's left panel, and the first place in the panel.</summary>
    public int button_align, button_position;

    public int unlock_hotel_id = -1, unlock_lvl = -1;

    /// <summary>Registered with the store ahead of the popup, so that its price is known.</summary>
    public string? product_id;

    public int show_after_seconds, show_limit_per_day;

    /// <summary>Levels that have to be started between two shows. The list gives a number for each show; its last one repeats.</summary>
    public int show_map_count;
    public int[]? show_map_count_list;

    /// <summary>0: levels are needed for the first show too. 1: not in a run that has counted nothing yet. Other: never.</summary>
    public int show_map_count_first_open;

    public float purchase_spent_min = -1, purchase_spent_max = -1;
    public List<string>? target_contries_code, target_contries;
    public string? ab_test;

    /// <summary>A key that this popup's purchase or claim sets, for another popup's <see cref="show_if_has_key"/>.</summary>
    public string? set_key_action_success;
    public string? show_if_has_key;

    /// <summary>The key is not needed once that popup is over.</summary>
    public int show_if_event_id_expried = -1;

    /// <summary>The shop's packs in its buy-2-get-1 sale.</summary>
    public List<int>? iap_pack_sale_ids;

    /// <summary>Sale versions of the shop's rows.</summary>
    public List<IAPItemData>? list_iap_item;
    public List<BundleItemData>? list_bundle_item;

    /// <summary>A popup without limits shows once a run.</summary>
    public bool HasLimits => show_after_seconds != 0 || show_limit_per_day != 0 || show_map_count != 0 || show_map_count_list != null;

    public bool HasListIAPItem() => list_iap_item is { Count: > 0 };
    public bool HasListBundleItem() => list_bundle_item is { Count: > 0 };
    public IAPItemData? FindIAPItem(int id) => list_iap_item?.Find(row => row.id == id);
    public BundleItemData? FindBundleItem(int id) => list_bundle_item?.Find(row => row.id == id);

    public bool IsUnlocked() =>
        unlock_hotel_id == -1 || unlock_lvl == -1 || GameUtils.IsFeatureUnlocked(new UnlockData(1, unlock_hotel_id, unlock_lvl));

    public bool FitsTestGroup() => string.IsNullOrEmpty(ab_test) || ab_test == TableManager.Instance.tableGlobal.evtPopupABTest;

    public bool FitsSpending()
    {
        float spent = DataManager.Get().currency.TotalMoneySpent;
        return purchase_spent_min == -1 || purchase_spent_max == -1 || (purchase_spent_min <= spent && spent <= purchase_spent_max);
    }

    public bool FitsCountry() =>
        Allows(target_contries_code, DataLoginUtils.PlayerCountryCode) && Allows(target_contries, DataLoginUtils.PlayerCountry);

    static bool Allows(List<string>? countries, string country) =>
        countries is null or [] || countries.Contains(country, StringComparer.OrdinalIgnoreCase);
}
