/// <summary>How a moving picture is after so many seconds, compared with how its layout placed it.</summary>
public sealed class MovingPictureKey
{
    public float at;
    public Vector2 by;
    public float scale = 1;
    public float turn;
    public float opacity = 1;
}
