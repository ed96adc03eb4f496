/*
 * The constructor plans the whole walk: it picks a start waypoint, asks PathController for the
 * route and chains one tween per leg. Each leg calls Leave as it begins and Arrive as it ends,
 * which keep from, to and the person's startIndex current. The next walk reads from and to of the
 * one it interrupts, so it can set out between waypoints.
 */
namespace GamePlay;

/// <summary>
/// One walk along the shortest route, leg by leg. Interrupted between two waypoints, the next one turns to the better of the two.
/// </summary>
public sealed class CharacterWalk
{
    readonly CharacterBase who;
    readonly List<int> route;
    readonly Sequence? steps;
    readonly Action? arrived;
    /// <summary>
    /// The speed the legs were timed with; going from 3 to 6 later sets TimeScale to 2.
    /// </summary>
    readonly float timedSpeed;

    /// <summary>Vertices between which the person is; equal ones: it stands on a waypoint.</summary>
    int from, to;

    internal CharacterWalk(CharacterBase who, CharacterWalk? interrupted, int endId, Action? onComplete)
    {
        (this.who, arrived, timedSpeed) = (who, onComplete, who.speedCharacter);
        var paths = PathController.Instance!;
        (from, to) = interrupted == null ? (who.startIndex, who.startIndex) : (interrupted.from, interrupted.to);
        bool between = from != to;
        int start = between ? BetterOf(from, to, endId) : who.startIndex;
        // With no route the person ends at start, and the callback still runs.
        route = paths.CalculatorPath(start, endId, who.pathMoveName)?.list_move ?? [start];
        IsThere = !between && route.Count == 1;
        // MoveCharacter runs the callback in this case, as there are no steps to do it.
        if (IsThere)
        {
            Arrive(route[0]);
            who.SetPositonByIndex(route[0]);
            return;
        }

        steps = who.Node.Sequence();
        // Turning back on leg 3 to 4 adds a leg 4 to 3, timed by the distance left to 3, not by
        // the full edge.
        if (between) AddLeg(start == from ? to : from, start, Vector2.Distance(who.Node.WorldPosition, PlaceOf(start)));
        else who.SetPositonByIndex(start);
        for (int i = 0; i + 1 < route.Count; i++)
            AddLeg(route[i], route[i + 1], paths.GetDistanceData(route[i], route[i + 1], who.pathMoveName));
        steps.Then(() => arrived?.Invoke());
    }

    /// <summary>No step is needed.</summary>
    public bool IsThere { get; }
    public bool Alive => steps is { Alive: true };

    /// <summary>Boosters change the pace of a walk that has begun.</summary>
    public float Speed { set { if (steps != null) steps.TimeScale = value / timedSpeed; } }

    internal void Pause() => steps?.Pause();
    internal void Resume() => steps?.Resume();
    internal void Kill() => steps?.Kill();

    /// <summary>
    /// On a tie the person keeps going ahead.
    /// </summary>
    int BetterOf(int back, int ahead, int endId) => WayBy(back, endId) < WayBy(ahead, endId) ? back : ahead;

    float WayBy(int vertex, int endId) =>
        Vector2.Distance(who.Node.WorldPosition, PlaceOf(vertex)) +
        (PathController.Instance!.CalculatorPath(vertex, endId, who.pathMoveName)?.distance ?? 0);

    Vector2 PlaceOf(int vertex) => PathController.Instance!.GetPositionByIndex(who.pathMoveName, vertex);

    void AddLeg(int start, int end, float length) =>
        steps!.Append(who.Node.MoveWorldTo(PlaceOf(end), length / timedSpeed).Eased(Ease.Linear)
            .OnBegin(() => Leave(start, end))
            .Then(() => Arrive(end)));

    void Leave(int start, int end)
    {
        (from, to) = (start, end);
        who.CheckFaceDirection(who.Node.WorldPosition.X, PlaceOf(end).X);
        who.CheckOrderInLayer(start, end);
    }

    /// <summary>
    /// Equal ends mean standing on a waypoint, so the next walk starts from startIndex.
    /// </summary>
    void Arrive(int vertex) => from = to = who.startIndex = vertex;
}
