namespace GamePlay;

/// <summary>Shows what guests give.</summary>
public sealed class EffectManager : SingletonOnce<EffectManager>
{
    public void CreatAnim(EffectType type, Vector2 position, int amount, bool isMale = true) { }

    /// <summary>The lights that go with a rocket.</summary>
    public void CreatAnimUsingMusic() { }
}
