/*
 * Turns the pages of one ranking into a flat list of header and player lines, which scrollView
 * draws row by row through MakeRow. InitUI fills the player's own row, hooks up the scroll events
 * and requests the first page; scrolling to the end leads through LoadNextPageLeader to
 * RequestPage and Append. The flag isLoading keeps the scroll events from starting a second
 * request, and isComplete stops them for good. rankType must be set before InitUI, since it
 * selects the scores, the reward table and the leaderboard.
 */
using Lobbyhop.Host.Interface;

namespace EventEndless;

/// <summary>One ranking, with a header before each reward range. It loads the next page when it is scrolled to its end.</summary>
public sealed class ScrollLeader : Component
{
    const float NearBottom = .1f, LongestBlock = 2;

    /// <param name="Range">Of the header that it stands under; -1 before the first header.</param>
    /// <param name="Player">Null for the header itself.</param>
    readonly record struct Line(int Range, ItemLeaderData? Player);

    /// <summary>
    /// Row indexes of scrollView point straight into this list, so SetCount must follow whenever it
    /// grows.
    /// </summary>
    readonly List<Line> lines = [];
    UILeader? leader;
    EventData round = null!;
    int nextPage;
    bool isLoading, isComplete, wasNearBottom;

    /// <summary><see cref="APIManager.bestRank"/> or <see cref="APIManager.totalRank"/>.</summary>
    public int rankType;
    public ListView scrollView = null!;
    public ItemRankInfor pinnedHeader = null!;
    public LeaderItem itemMe = null!;

    bool IsBest => rankType == APIManager.bestRank;
    bool IsNearBottom => scrollView.Shown.Count > 0 && scrollView.VerticalPosition <= NearBottom;
    List<RewardData> Ranges => IsBest ? TableManager.Instance.tableEndless.reward_best : TableManager.Instance.tableEndless.reward_total;

    /// <summary>Only the first call counts.</summary>
    public void InitUI(UILeader leader, EventData round)
    {
        if (this.leader != null) return;
        this.leader = leader;
        this.round = round;
        var me = APIManager.GetMeData(round.id) ?? new();
        Fill(itemMe, new()
        {
            user_id = DataLoginUtils.SyncUserId,
            rank_id = IsBest ? me.best_rank : me.total_rank,
            score = IsBest ? me.best_score : me.total_score,
        });
        UserResourceManager.Instance.FetchListMemberIds([DataLoginUtils.SyncUserId]);
        scrollView.Fill(0, MakeRow);
        scrollView.Moved += OnMoved;
        scrollView.DragEnded += LoadNextPageLeader;
        RequestPage();
    }

    /// <summary>
    /// A move loads only on entering the bottom zone, because wasNearBottom still holds the state
    /// of the previous move when it is tested. Hence it is updated last. Further moves inside the
    /// zone ask for nothing, but the end of a drag there does.
    /// </summary>
    void OnMoved()
    {
        PlacePinnedHeader();
        // The mouse wheel ends no drag.
        if (!wasNearBottom && !scrollView.Dragging) LoadNextPageLeader();
        wasNearBottom = IsNearBottom;
    }

    void LoadNextPageLeader()
    {
        if (isLoading || isComplete || !IsNearBottom) return;
        // The best ranking blocks touches until the reply; the total ranking lifts the block after
        // two seconds at the latest. The first page, requested by InitUI, blocks nothing.
        leader!.ShowPreventTouch(IsBest ? null : LongestBlock);
        RequestPage(leader.HidePreventTouch);
    }

    void RequestPage(Action? onReply = null)
    {
        isLoading = true;
        // The second callback adds nothing and leaves nextPage alone, so the same page can be
        // asked for again. The third marks the ranking as complete.
        APIManager.GetLeaderBoardEvent(round.id, rankType, nextPage,
            page => End(() => Append(page)), () => End(null), () => End(Complete));

        void Complete() => isComplete = true;

        void End(Action? result)
        {
            if (!Alive) return;
            // The result is applied before isLoading is cleared, so a scroll event raised while
            // rows are added cannot request another page.
            result?.Invoke();
            isLoading = false;
            onReply?.Invoke();
        }
    }

    void Append(List<ItemLeaderData> page)
    {
        nextPage++;
        // Continues from the last line, so a range that spans two pages gets one header. With
        // ranges 1 to 4 and 4 to 11, ranks 3, 4 and 11 give indexes 0, 1 and -1: a new header goes
        // in before rank 4, while rank 11 stays under the second one, since the range never moves
        // back.
        int current = lines.Count == 0 ? -1 : lines[^1].Range;
        foreach (var player in page)
        {
            int range = RangeOf(player.rank_id);
            if (range > current) lines.Add(new(range, null));
            current = Math.Max(current, range);
            lines.Add(new(current, player));
        }
        scrollView.SetCount(lines.Count);
        UserResourceManager.Instance.FetchListMemberIds(page.Select(static player => player.user_id));
    }

    /// <summary>
    /// Gives -1 for a rank that no range holds.
    /// </summary>
    int RangeOf(int rank) => Ranges.FindIndex(range => range.Holds(rank));

    Node MakeRow(int index)
    {
        var (range, player) = lines[index];
        var row = scrollView.Row(player == null ? "ItemRankInfor" : "LeaderItem");
        if (player == null) row.Get<ItemRankInfor>()!.Init(range, Ranges);
        else Fill(row.Get<LeaderItem>()!, player);
        return row;
    }

    void Fill(LeaderItem row, ItemLeaderData player)
    {
        // A player without a score is shown as unranked and without a gift, even if a rank came
        // along.
        int rank = player.score == 0 ? 0 : player.rank_id;
        int range = rank == 0 ? -1 : RangeOf(rank);
        var rewards = range < 0 ? [] : Ranges[range].rewards;
        row.InitData(rank, player.user_id, player.score, APIManager.GetIconEvent(round));
        // Boxes count from 1, so range index 0 shows box 1. Later ranges share the last box, and 0
        // stands for no gift.
        row.ShowGift(rewards.Count == 0 ? 0 : Math.Min(range + 1, LeaderItem.Boxes), rewards);
    }

    /// <summary>The header of the topmost row stays at the top until the next header pushes it out.</summary>
    void PlacePinnedHeader()
    {
        var shown = scrollView.Shown;
        // At the very top the list's own first header is in place, so the pinned copy is hidden.
        // Top grows as a row moves up past the edge.
        int range = shown is [var first, ..] && (first.Index > 0 || first.Top > .001f) ? lines[first.Index].Range : -1;
        pinnedHeader.Node.Active = range >= 0;
        if (range < 0) return;
        if (pinnedHeader.Range != range) pinnedHeader.Init(range, Ranges);
        // Rows of the next range push the pinned header up as they reach it. With a header 60 high
        // and the next one at Top -40, the push is 20; at -60 or below it is 0.
        float push = 0;
        foreach (var row in shown)
            if (lines[row.Index].Range != range) push = Math.Max(push, row.Top + pinnedHeader.Node.Height);
        pinnedHeader.Node.At = new(0, push);
    }
}
