/*
 * Draws one decoration item and keeps its picture in step with the decoration events. Choosing a
 * variant shows it with an effect, which for Fade repeats until a save or cancel event brings the
 * saved look back. Each handler first compares the event's id with its own, since all items hear
 * the same events. The effects share one tween field, so one is stopped before the next starts.
 */
using Lobbyhop.Host.Drawing;

namespace Decorate;

/// <summary>An item in the scene. It shows its saved look, or the one that the chooser previews.</summary>
public sealed class ResourceFile : Component
{
    const float Step = .16f, GlowSeconds = .8f, PressSeconds = .05f;
    static readonly Color colorItemFocus = new(255, 226, 160);

    Tween? effect;

    public int id;
    public DecoEffectType effectDecoType;

    /// <summary>For a second picture that changes with the item, such as the weather with the roof.</summary>
    public string imgNameOverride = "";

    public bool IsUnlock => DecorateDataManager.Instance.IsUnlocked(id);

    Image Picture => Get<Image>()!;

    protected override void OnEnable()
    {
        // The event counts variants from 0 and the looks from 1, so indexUse 0 previews the look
        // "-1".
        this.Listen<DecorateChangeEvent>(e => Preview(e.itemInfor.item_id, e.indexUse + 1));
        this.Listen<DecorateCancelEvent>(e => ShowSaved(e.id));
        this.Listen<DecorateSaveItem>(e => ShowSaved(e.id));
        this.Listen<DecorateSaveItemFirstTime>(e => ShowSaved(e.id));
        this.Listen<DecoratePointerDownEvent>(e => Pressed(e.id));
        this.Listen<DecoratePointerUpEvent>(e => Touched(e.id));
        ShowSaved(id);
    }

    void ShowSaved(int itemId)
    {
        if (itemId != id) return;
        StopEffect();
        Show(DecorateManager.Saved.GetModel(id).idx_use);
    }

    void Preview(int itemId, int variant)
    {
        if (itemId != id) return;
        Show(variant);
        Play(GlowSeconds, glows: -1);
    }

    void Pressed(int itemId)
    {
        if (itemId != id || effectDecoType != DecoEffectType.Fade) return;
        // Kill alone leaves the tint where it was; StopEffect would jump to white before the glow.
        effect?.Kill();
        effect = Picture.TintTo(colorItemFocus, PressSeconds);
    }

    void Touched(int itemId)
    {
        if (itemId == id) Play(Step, glows: 1);
    }

    void Show(int variant)
    {
        // An override skips the lookup, which logs an error for an id that the files lack and then
        // leaves the picture empty.
        string? name = imgNameOverride != "" ? imgNameOverride : DecorateDataManager.Instance.GetItemInfor(id)?.img_load;
        Picture.Sprite = name == null ? null : ResourceManager.GetLook(name, variant);
    }

    /// <param name="glows">-1 for ever.</param>
    void Play(float glowSeconds, int glows)
    {
        StopEffect();
        effect = effectDecoType switch
        {
            DecoEffectType.Zoom => Node.Sequence()
                .Append(Node.ScaleTo(1.03f, Step)).Append(Node.ScaleTo(.985f, Step)).Append(Node.ScaleTo(1, Step)),
            DecoEffectType.Fade => Node.Sequence()
                .Append(Picture.TintTo(colorItemFocus, glowSeconds)).Append(Picture.TintTo(Color.White, glowSeconds)).Repeated(glows),
            _ => null,
        };
    }

    /// <summary>
    /// Killing a tween halfway could leave the node at a scale such as 1.03 or half tinted, so both
    /// go back to rest here.
    /// </summary>
    void StopEffect()
    {
        effect?.Kill();
        Node.Scale = Vector2.One;
        Picture.Tint = Color.White;
    }
}
