namespace Decorate;

/// <summary>How an item answers a touch or a preview: things bounce, walls and lawns glow.</summary>
public enum DecoEffectType { Zoom, Fade, None }
