using Lobbyhop.Host.Drawing;

/// <summary>The landscape around a hotel: how far the camera may go, and the clouds that hide it from far away.</summary>
public sealed class WorldMapItem : Component
{
    const float FadeSeconds = .8f, Limit = 11;

    bool isShowMask = true;
    Tween? tween;

    /// <summary>Half the height that is seen at first, and where.</summary>
    public float default_scale = 5.75f;
    public Vector2 start = new(0, 1.25f);

    /// <summary>From further away the clouds cover everything.</summary>
    public float scaleStartAnim = 7.5f;
    public Node? objLeft, objRight, objTop, objBottom;
    public Image? sprite;

    public float leftLimit => objLeft?.WorldPosition.X ?? -Limit;
    public float rightLimit => objRight?.WorldPosition.X ?? Limit;
    public float topLimit => objTop?.WorldPosition.Y ?? Limit;
    public float bottomLimit => objBottom?.WorldPosition.Y ?? -Limit;

    protected override void OnCreate() => this.ListenUntilDestroyed<CameraMapChangeSizeEvent>(OnChangeSizeCamera);

    public void OnChangeSizeCamera(CameraMapChangeSizeEvent e)
    {
        bool cover = e.size > scaleStartAnim;
        if (sprite == null || cover == isShowMask) return;
        isShowMask = cover;
        tween?.Kill();
        tween = sprite.Node.FadeTo(cover ? 1 : 0, FadeSeconds);
    }
}
