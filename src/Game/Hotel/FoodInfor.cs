using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>A step of a guest's stay, or a thing that staff carry.</summary>
public sealed class FoodInfor
{
    public string nameCode = "";

    /// <summary>
    /// Where guests wait for it, from the back of the queue to its head. All go to the first place and from there to their own.
    /// None: they stay where they are.
    /// </summary>
    public List<int> listIdPostion = [];
    public bool flipXChar;

    /// <summary>The hint that points at where it is had.</summary>
    public int touchId = -1;
    public Vector2 foodHandScale = new(1.5f, 1.5f);
    public Vector2 offsetHand;

    /// <summary>The guest vanishes into the room.</summary>
    public bool hideCusAfterOrder;

    /// <summary>The queue that guests join for it.</summary>
    public string addCusToDic = "";

    /// <summary>Its picture, to which the levels of <see cref="loadFoodByUpgrade"/> are added; none: no bubble.</summary>
    public string foodImage = "";
    public bool loadFromAtlas;
    [Names("upgrade")]
    public List<string> loadFoodByUpgrade = [];

    /// <summary>Whose upgrade lets guests wait longer.</summary>
    [Names("upgrade")]
    public string bonusPatience = "";

    /// <summary>Whose upgrades make up the price.</summary>
    [Names("upgrade")]
    public List<string> priceFoodByUpgrade = [];
    public CharacterStatus cusStatus;

    // Guests count as gone when they leave the queue of this step, always or after a miss.
    public bool checkFinishLevel;
    public bool checkFinishLevelIfMissOrder;

    // After a miss: leave, or go on with that step.
    public bool missOrderGoOut;
    public string missOrderGoToOrder = "";

    // Exits, after a miss and after being served.
    public int missOrderGoToId = -1;
    public int doneOrderGoToId = -1;

    /// <summary>Only the first in the queue shows it.</summary>
    public bool hideOrderIfNotFirst;
    public bool isTrash;
    public bool isBag;
    public bool canPlayAnimFastCookOnHand;
    public bool overrideCusWhenMoveDone;
    public CusOverrideData cusOverrideData = new();

    /// <summary>Guests who begin with it arrive in a vehicle.</summary>
    public bool startUpWithMover;
    public string note = "";
}
