/*
 * Checks how won levels add stars and how visits turn them into gift boxes, on a small table of
 * boxes put in place by With. Since box n pays n gems and the purse starts empty, the gem total
 * tells which boxes have been opened.
 */
namespace Lobbyhop.Tests;

public class StarGiftTests
{
    static StarGiftData Box(int stage, int id, int stars) =>
        new() { stage = stage, gift_id = id, require_star = stars, reward = [new(RewardType.Gem, id)] };

    /// <summary>Two stages of boxes at 5, 10, 15 and 20, 30 stars; box n holds n gems.</summary>
    static HotelGame With(int stars)
    {
        var game = new HotelGame();
        TableManager.Instance.tableStarGift.data =
            new() { ["hotel_all"] = [Box(0, 1, 5), Box(0, 2, 10), Box(0, 3, 15), Box(1, 4, 20), Box(1, 5, 30)] };
        // Set after the game is made, as stars and gems live in its saved data.
        Hotel.StarGift = stars;
        DataManager.Get().currency.Gems = 0;
        return game;
    }

    static DataHotel Hotel => DataManager.Get().GetDataHotel(1);

    [Fact]
    public void A_won_level_gives_a_star_as_long_as_there_are_boxes_to_reach()
    {
        using var game = With(stars: 29);
        StarGiftManager.AddStar(1);
        StarGiftManager.AddStar(1);
        // 29 + 1 reaches the last box at 30, so the second star is not counted.
        Assert.Equal(30, Hotel.StarGift);
    }

    [Fact]
    public void Each_visit_opens_one_box_and_the_player_owns_it_at_once()
    {
        using var game = With(stars: 16);
        var gems = new List<int>();
        for (int visit = 0; visit < 4; visit++)
        {
            StarGiftManager.CheckAutoPopupGiftBox(null);
            gems.Add(CurrencyManager.GetGem());
        }
        game.Run(3);

        // 16 stars reach the boxes at 5, 10 and 15: 1, 1 + 2 = 3, 3 + 3 = 6. The fourth needs 20,
        // so the last visit adds nothing.
        Assert.Equal([1, 3, 6, 6], gems);
        // Read again after three seconds, so a late second payment would show.
        Assert.Equal((6, 3, 1), (CurrencyManager.GetGem(), Hotel.StarClaimIndex, Hotel.StarStage));
    }
}
