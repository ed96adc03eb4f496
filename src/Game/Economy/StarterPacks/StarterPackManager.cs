using System.Diagnostics.CodeAnalysis;
using GamePlay;

/// <summary>Offers a hotel's three starter packs one after the other: each until it is bought or has run out.</summary>
public static class StarterPackManager
{
    /// <summary>The hotel's pack; null when it has none. Reaching a pack for the first time starts its offer.</summary>
    /// <param name="autoPopup">The offer has started in this call.</param>
    public static StarterPackOffer? GetAvailablePack(int hotelId, out bool autoPopup)
    {
        var offer = Remaining(hotelId).FirstOrDefault(static offer => !offer.HasEnd || offer.IsRunning);
        autoPopup = offer is { HasEnd: false };
        if (autoPopup) offer!.Start();
        return offer;
    }

    /// <summary>Whether a pack's offer runs. It starts none.</summary>
    public static bool CanShowStarterPackButton(int hotelId, [NotNullWhen(true)] out StarterPackOffer? running)
    {
        running = Remaining(hotelId).Where(static offer => offer.WasShown)
            .TakeWhile(static offer => offer.HasEnd).FirstOrDefault(static offer => offer.IsRunning);
        return running != null;
    }

    /// <summary>A step of the map's chain: each pack opens by itself once, when its offer starts.</summary>
    public static Action CanAutoPopup(Action? next) => () =>
    {
        if (GetAvailablePack(GamePlayManager.currentHotel, out bool starts) is { } offer && starts) Open(offer, next);
        else next?.Invoke();
    };

    public static void Open(StarterPackOffer offer, Action? onHide)
    {
        if (offer.Data == null) onHide?.Invoke();
        else PopupManager.Instance.OpenPopup<UIStarterPack>(UIConstants.UIStarterPack, popup => popup.Init(offer), hideCallBack: onHide);
    }

    /// <summary>The packs that the hotel takes part in and that are not bought.</summary>
    static IEnumerable<StarterPackOffer> Remaining(int hotelId)
    {
        var config = TableManager.Instance.tableStarterPackConfig;
        if (config.exclude_hotel.Contains(hotelId) || config.unlock_config.Find(row => row.hotel == hotelId) is not { } unlock) return [];
        if (DataManager.Get().GetHotelLevel(hotelId) < unlock.level - 1) return [];
        (STARTER_PACK Type, List<int> Excluded)[] packs =
        [
            (STARTER_PACK.WELCOME, config.pack1_exclude),
            (STARTER_PACK.SUPER, config.pack2_exclude),
            (STARTER_PACK.MEGA, config.pack3_exclude),
        ];
        return packs.Where(pack => !pack.Excluded.Contains(hotelId))
            .Select(pack => new StarterPackOffer(hotelId, pack.Type)).Where(static offer => !offer.IsBought);
    }
}
