/*
 * Sends two lights across at the same time, ignores a new show while one is running, and hides
 * both after a fixed time.
 */
namespace GamePlay;

/// <summary>Two lights that swing across the house when a rocket is used.</summary>
public sealed class BoostMusicController : Component
{
    const float Length = 2.6f;

    public MoveLineMusicShow line1 = null!, line2 = null!;

    bool isAnim;
    Tween? t1;

    public void ShowAnim(Vector2 start1, Vector2 start2, Vector2 end1, Vector2 end2)
    {
        if (isAnim) return;
        isAnim = true;
        line1.Node.Active = line2.Node.Active = true;
        line1.StartMove(start1, end1);
        line2.StartMove(start2, end2);
        // This wait outlasts the 1.8 second flight in MoveLineMusicShow, so both lights arrive
        // before they are hidden.
        t1 = Node.After(Length, HideAnim);
    }

    public void HideAnim()
    {
        isAnim = false;
        t1?.Kill();
        foreach (var line in new[] { line1, line2 })
        {
            line.Node.Active = false;
            line.ResetPos();
        }
    }
}
