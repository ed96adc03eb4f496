/// <summary>Which feature has sold something, where it keeps a record of the sale. The numbers are saved.</summary>
public enum GoodsKind
{
    Plain = 0,
    Buy2Get1 = 1,
    StarterPack = 2,
    BeginnerPack = 3,
    VipPack = 4,
    PiggyBank = 5,
    Outfit = 6,
    Candy = 7,
    DoubleCandy = 8,
    EasterOffer = 9,
    TulipPack = 10,
    ServerOffer = 11,
    ServerPack = 12,
    WorldTourPass = 13,
}
