using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>Drives between markers. It is hidden while nobody needs it.</summary>
public abstract class Vehicle : Component
{
    Sequence? trip;

    /// <summary>World units a second.</summary>
    public float speed = 5;

    /// <summary>The vehicle, if it is a figure that moves.</summary>
    public Person? skeleton;

    public bool isRunning => Node.Active;

    protected override void OnEnable()
    {
        this.Listen(GamePlayManager.onGamePause, OnPauseGame);
        this.Listen(GamePlayManager.onUnPause, OnUnPause);
    }

    protected override void OnDisable() => trip?.Kill();

    void OnPauseGame() => trip?.Pause();
    void OnUnPause() => trip?.Resume();

    protected void AppearAt(Node marker)
    {
        Node.Active = true;
        Node.WorldPosition = marker.WorldPosition;
    }

    /// <summary>Whatever it was doing, now it does this.</summary>
    protected Sequence NewTrip()
    {
        trip?.Kill();
        trip = Node.Sequence();
        if (GamePlayManager.Instance is { isPaused: true }) trip.Pause();
        return trip;
    }

    protected Tween Drive(Node from, Node to, float pace) =>
        Node.MoveWorldTo(to.WorldPosition, Vector2.Distance(from.WorldPosition, to.WorldPosition) / pace).Eased(Ease.Linear);

    public void PlayAnim(string anim)
    {
        if (anim != "") skeleton?.Play(anim, loop: true);
    }

    /// <summary>The trip is over.</summary>
    protected virtual void OnMoveEnd() => Node.Active = false;
}
