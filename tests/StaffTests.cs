/*
 * Checks which animations the waiter, the receptionist and the guests play at certain moments of a
 * level. Each test gets a new HotelGame in which a guest already waits to check in, taps things by
 * name, and lets Until run frames until the awaited state is there. The people are read from the
 * running game at each use, so the properties follow it as it changes.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>How people look while they work, talk and cheer.</summary>
public sealed class StaffTests : IDisposable
{
    readonly HotelGame game = new();

    static PlayerController Waiter => PlayerController.Instance!;
    static ReceptionistController Receptionist => ReceptionistController.Instance!;
    /// <summary>
    /// Looked up anew each time, so it can be another guest once the first active one has left.
    /// </summary>
    CustomerController Guest => game.Guests.listCustomer.Find(static c => c.Node.Active)!;

    public StaffTests()
    {
        game.Level.StartLevel();
        Until(() => game.Guests.GetFirstCusCheckIn("CheckIn") != null);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Asks before each frame, so a condition that already holds costs no time. The limit of 1800
    /// frames of 1/30 second is one minute of play.
    /// </summary>
    void Until(Func<bool> isSo)
    {
        for (int frame = 0; !isSo(); frame++)
        {
            Assert.True(frame < 1800, "It never happens.");
            game.Run(1 / 30f);
        }
    }

    void Tap(params string[] things)
    {
        foreach (string thing in things) game.Tap(thing);
    }

    [Fact]
    public void Nothing_interrupts_the_cheering()
    {
        var room = game.Level.objGamePlay!.Find("room_1")!;
        // A dirty room and a broom in hand give the waiter a timed job at room_1, with the juice
        // machine as the next errand.
        room.Get<InteractToMove>()!.SetRoomToDirty();
        Waiter.TakeItemToHand(GamePlayConfig.Instance!.GetFoodInforByNameCode("broom")!);
        Tap("room_1", "juice_machine");
        // Past .6 the job is well under way but not done, so the win comes in the middle of it.
        Until(() => room.GetBelow<TimerItem>() is { IsActive: true, fillImage.Fill: > .6f });
        Tap("desk_in");
        Until(() => Receptionist.currSkeleton.Animation == MainCharAnim.Talk);
        var place = Waiter.Node.WorldPosition;
        game.Level.HandleGameWin();
        // The place was noted before the win, so a single step towards the juice machine would
        // fail the comparison, as would any other animation of the two.
        game.Run(1.9f, () => Assert.Equal((MainCharAnim.Win, MainCharAnim.Win, place), (Waiter.currSkeleton.Animation, Receptionist.currSkeleton.Animation, Waiter.Node.WorldPosition)));
        // The room ends up free although its timer was still running when the level was won.
        Assert.Equal(ItemStatus.Free, room.Get<InteractToMove>()!.status);
    }

    [Fact]
    public void Full_hands_go_to_the_head_and_take_their_things_up_again()
    {
        // Two things fill both hands, so the waiter can take nothing at the closet.
        foreach (string thing in new[] { "juice", "broom" }) Waiter.TakeItemToHand(GamePlayConfig.Instance!.GetFoodInforByNameCode(thing)!);
        Tap("closet");
        Until(() => Waiter.currSkeleton.Animation == MainCharAnim.HandFull);
        // Track 1 shows the carrying: it is empty during the gesture and plays HandLeft again
        // afterwards.
        Assert.Null(Waiter.currSkeleton.PlayingOn(1));
        Until(() => Waiter.status == CharacterStatus.Free);
        Assert.Equal(MainCharAnim.HandLeft, Waiter.currSkeleton.PlayingOn(1));
    }

    [Fact]
    public void Guests_stop_talking_when_they_have_a_room()
    {
        Tap("desk_in");
        // Waiting for the talk first gives the last check its meaning: track 2 must have been in
        // use before it can be found empty.
        Until(() => Guest.currSkeleton.PlayingOn(2) == CustomerAnim.Talk);
        Tap("room_1");
        Until(() => Guest.isRunning);
        Assert.Null(Guest.currSkeleton.PlayingOn(2));
    }

    [Fact]
    public void The_receptionist_runs_on_when_a_guest_is_sent_to_a_room()
    {
        Tap("desk_in");
        Until(() => Receptionist.currSkeleton.Animation == MainCharAnim.Talk);
        Tap("desk_out");
        // The tap on room_1 has to come while the receptionist is still on the way to desk_out.
        Until(() => Receptionist.isRunning);
        Tap("room_1");
        Assert.Equal(MainCharAnim.Run, Receptionist.currSkeleton.Animation);
    }
}
