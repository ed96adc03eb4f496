// A balance has changed: read it again.

public struct CoinChangeEvent;
public struct GemChangeEvent;

/// <summary>Boosters and booster cards.</summary>
public struct BoostChangeEvent;

/// <summary>The end of a timed unlimited booster.</summary>
public struct BoostUnlimitChangeEvent;

/// <summary>Lives of the map, the tulip event or the world tour.</summary>
public struct HeartChangeEvent;
public struct UnLimitHeartEvent;
public struct FashionCardChangeEvent;

/// <summary>Fired by the screen that animates new decoration cards, not by the wallet.</summary>
public struct CardDecoChangeEvent;
public struct RubyChangeEvent;
public struct StoneChangeEvent;
public struct TicketMiniGameChangeEvent;

namespace EventHalloween
{
    public struct CandyChangeEvent;

    /// <summary>A candy was picked up during a level.</summary>
    public struct CandyAddEvent;
    public struct PumpkinChangeEvent;
}

namespace EventTulip
{
    public struct HeartTulipChangeEvent;
    public struct UnLimitHeartTulipEvent;
}

namespace EventWT
{
    public struct HeartWTChangeEvent;
    public struct UnLimitHeartWTEvent;
}
