/*
 * Walks the graphs of guests, waiter and receptionist to see whether each gets where the hotel
 * needs them. Broken finds the three graphs by name and gives up if one is missing, since the
 * later rules search in them. ReachedFrom does the search for start points, queues and exits
 * alike. Graph points have ids from 1, while start indexes and layerDatas count from 0, hence the
 * + 1 and - 1 throughout.
 */
using GamePlay;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>Every place can be reached by those who go there. Places are named by their position ids.</summary>
sealed class WayRules(HotelSheet hotel)
{
    readonly PathController paths = hotel.House.Get<PathController>()!;
    readonly CustomerManager people = hotel.House.Get<CustomerManager>()!;
    readonly InteractItemManager items = hotel.House.Get<InteractItemManager>()!;

    public IEnumerable<string> Broken()
    {
        var (ofGuests, ofWaiter, ofReceptionist) = (GraphOf(people.cusPath), GraphOf(people.mainCharPath), GraphOf(people.receptionPath));
        if (ofGuests == null || ofWaiter == null || ofReceptionist == null)
        {
            yield return "Somebody walks a graph that is not there.";
            yield break;
        }
        foreach (string says in Layers(ofGuests)) yield return says;
        foreach (string says in Queues(ofGuests)) yield return says;

        // Things and places are paired by index, so both lists need the same length, and no place
        // may appear twice.
        if (items.listInteractItem.Count != items.listPosInteractId.Count
            || items.listPosInteractId.Distinct().Count() != items.listPosInteractId.Count)
            yield return "Each thing in listInteractItem has one place of its own in listPosInteractId.";
        // A start index of 0 means waypoint 1.
        var guests = ReachedFrom(ofGuests, people.cusStartIndex + 1);
        var waiter = ReachedFrom(ofWaiter, people.mainCharStartIndex + 1);
        var receptionist = ReachedFrom(ofReceptionist, people.receptionStartIndex + 1);
        // Only these two workers are looked at; work for others passes.
        foreach (var work in items.listInteractItem.SelectMany(static i => i.Node.GetAll<StaffItem>()))
            if (work.Worker is TargetItem.MainChar && !waiter.Contains(work.StandAt)
                || work.Worker is TargetItem.Receptionist && !receptionist.Contains(work.StandAt))
                yield return $"No way leads the {(work.Worker == TargetItem.MainChar ? "waiter" : "receptionist")} to {work.Node.Name}.";
        foreach (int room in hotel.Config.listRoom.Select(static r => r.roomPositionId))
            if (!guests.Contains(room)) yield return $"No way leads guests to the room at {room}.";
    }

    PathMoveData? GraphOf(string name) => paths.pathMoveDatas.Find(g => g.pathName == name);

    /// <summary>An edge leads from each waypoint to those that list it.</summary>
    static HashSet<int> ReachedFrom(PathMoveData graph, int start)
    {
        // The start belongs to the result even if no way leaves it. If point 3 lists point 2, the
        // way goes from 2 to 3 and not back. Add refuses points already seen, so circles come to
        // an end.
        var reached = new HashSet<int> { start };
        var open = new Queue<int>(reached);
        while (open.TryDequeue(out int id))
            foreach (var next in graph.listPointCanMove.Where(p => p.listPoint.Exists(from => from.pointId == id)))
                if (reached.Add(next.pointId)) open.Enqueue(next.pointId);
        return reached;
    }

    /// <summary>The only way on is the way back.</summary>
    static bool IsDeadEnd(PathMoveData graph, int id)
    {
        // The first list holds the points that lead here, the second those that this one leads to.
        // One way in and no other way on is a dead end; so is one way in and no way on at all.
        var from = graph.listPointCanMove.Find(p => p.pointId == id)?.listPoint ?? [];
        var to = graph.listPointCanMove.Where(p => p.listPoint.Exists(before => before.pointId == id));
        return from.Count == 1 && !to.Except(from).Any();
    }

    IEnumerable<string> Layers(PathMoveData graph)
    {
        // An id must be its position plus one, or the start indexes would point to other
        // waypoints.
        for (int i = 0; i < graph.listPointCanMove.Count; i++)
            if (graph.listPointCanMove[i].pointId != i + 1)
                yield return $"Waypoint {i + 1} has the id {graph.listPointCanMove[i].pointId}.";
        // Each direction needs its own row: the way from 4 to 5 asks for startIndex 3 and endIndex
        // 4, the way back for 4 and 3.
        foreach (var to in graph.listPointCanMove)
            foreach (var from in to.listPoint)
                if (!paths.layerDatas.Exists(l => l.startIndex == from.pointId - 1 && l.endIndex == to.pointId - 1))
                    yield return $"layerDatas has no row with startIndex {from.pointId - 1} and endIndex {to.pointId - 1}, "
                        + $"for the way from {from.pointId} to {to.pointId}.";
    }

    IEnumerable<string> Queues(PathMoveData graph)
    {
        foreach (var step in hotel.Config.listFoodInfor.Where(static s => s.listIdPostion.Count > 0))
        {
            var places = step.listIdPostion;
            // This needs its own test, because ReachedFrom counts the start as reached and the
            // next one would pass.
            if (places[0] == people.cusStartIndex + 1) yield return $"The queue of '{step.nameCode}' begins where guests appear.";
            if (!ReachedFrom(graph, people.cusStartIndex + 1).Contains(places[0]))
                yield return $"No way leads guests to '{step.nameCode}'.";
            // A queue with a single place may lie in a dead end.
            if (places.Count > 1 && IsDeadEnd(graph, places[0]))
                yield return $"All guests for '{step.nameCode}' go to {places[0]} first, which is a dead end.";
            // For the places 7, 8 and 9 there must be ways from 7 to 8 and from 8 to 9; other
            // waypoints may lie between.
            for (int i = 0; i + 1 < places.Count; i++)
                if (!ReachedFrom(graph, places[i]).Contains(places[i + 1]))
                    yield return $"The queue of '{step.nameCode}' cannot move from {places[i]} to {places[i + 1]}.";
            // Exits are searched from the last place of the queue, and -1 means there is none to
            // look for.
            foreach (int exit in new[] { step.missOrderGoToId, step.doneOrderGoToId })
                if (exit != -1 && !ReachedFrom(graph, places[^1]).Contains(exit))
                    yield return $"No way leads guests out from '{step.nameCode}' to {exit}.";
        }
    }
}
