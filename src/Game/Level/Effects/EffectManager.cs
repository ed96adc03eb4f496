/*
 * Plays guest effects from a pool that grows on demand. CreatAnim takes a hidden item of the
 * wanted type or has Make load one, then hands it position and amount. An item returns to the pool
 * by deactivating its own node, so nothing is handed back explicitly. The rocket lights are a
 * single controller kept outside the pool.
 */
namespace GamePlay;

/// <summary>Shows what guests give, and the lights that go with a rocket. Its effects are used again.</summary>
public sealed class EffectManager : SingletonOnce<EffectManager>
{
    readonly List<EffectItem> effectItems = [];
    BoostMusicController? fxBoostMusic;

    /// <summary>Where the two lights begin and end.</summary>
    public Node? startLineMusic1, startLineMusic2, endLineMusic1, endLineMusic2;

    protected override void OnDisable() => fxBoostMusic?.HideAnim();

    public void CreatAnim(EffectType type, Vector2 position, int amount, bool isMale = true)
    {
        // Two coins at once need two items: the first is still active, so a second is loaded and
        // stays for later.
        var item = effectItems.Find(e => e.fxType == type && !e.Node.Active) ?? Make(type);
        if (item == null) return;
        item.Node.Active = true;
        item.ShowAnim(position, amount, isMale);
    }

    EffectItem? Make(EffectType type)
    {
        if (Load(type)?.Get<EffectItem>() is not { } item) return null;
        effectItems.Add(item);
        return item;
    }

    Node? Load(EffectType type)
    {
        if (ResourceManager.Instance.LoadEffectItem(type) is not { } effect)
        {
            Log.Error("fx null resource");
            return null;
        }
        effect.Parent = Node;
        return effect;
    }

    public void CreatAnimUsingMusic()
    {
        // A failed load leaves the field null, so the next rocket tries again; the sound plays
        // either way.
        fxBoostMusic ??= Load(EffectType.BoostMusic)?.Get<BoostMusicController>();
        fxBoostMusic?.ShowAnim(startLineMusic1!.WorldPosition, startLineMusic2!.WorldPosition, endLineMusic1!.WorldPosition,
            endLineMusic2!.WorldPosition);
        AudioManager.Instance.PlayAudio(AudioConstant.Fire_Work);
    }
}
