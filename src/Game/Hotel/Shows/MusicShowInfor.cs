namespace GamePlay;

/// <summary>A kind of show: the order that asks for it, and how the performer moves.</summary>
public sealed class MusicShowInfor
{
    public string showName = "";
    public string animName = "";
}
