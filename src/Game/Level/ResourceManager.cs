using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>Where a hotel's things come from: its object, pictures, sounds and people.</summary>
public sealed class ResourceManager : SingletonPersistent<ResourceManager>
{
    static string HotelFolder => $"hotels/hotel{GamePlayManager.currentHotel}";

    /// <summary>The current hotel, ready to hang into the stage.</summary>
    public Node? LoadFileGameplay() => Make($"Hotels/hotel{GamePlayManager.currentHotel}");

    /// <summary>A guest or staff member by the name of the look.</summary>
    public Node? LoadPlayer(string playerName) => Make("People/" + playerName);
    /// <summary>An outfit on its wearer, for a popup: it only stands there.</summary>
    public Person LoadFashionPreview(string look, Node parent)
    {
        var preview = Stage.Layouts.Make("Fashion/Preview", parent).Get<Person>()!;
        preview.Look = look;
        return preview;
    }

    public Node? LoadEffectItem(EffectType type) => Make("Effects/" + type);

    Node? Make(string layout)
    {
        if (Stage.Layouts.Has(layout)) return Stage.Layouts.Make(layout);
        Log.Error($"There is no layout {layout}.");
        return null;
    }

    /// <summary>The hotel's own sounds.</summary>
    public void LoadAudioGameplay() =>
        AudioManager.Instance.CacheAudioGameplay(Stage.Sound.FindAll("hotel" + GamePlayManager.currentHotel));

    // Pictures by name: of the hotel, of what its upgrades bring, and of all hotels.
    public string GetSpriteGameplay(string name) => $"{HotelFolder}/atlas/{name}";
    public string GetSpriteUpgrade(string name) => $"{HotelFolder}/upgrade/{name}";
    public string GetSpriteCommon(string name) => "general/" + name;

    public string Picture(string name, bool fromAtlas) => fromAtlas ? GetSpriteGameplay(name) : GetSpriteUpgrade(name);

    /// <summary>An order or a carried thing, as its upgrades make it look.</summary>
    public string PictureOf(FoodInfor food) => Picture(APIManager.GetNameFoodCustom(food), food.loadFromAtlas);
}
