/*
 * Checks animations, bubbles and doors while the waiter, the receptionist and a guest are at work.
 * The constructor starts a level and lets it run until the first guest has an order at the desk,
 * so each test begins from that point. Tests then tap things, which queue up as jobs, wait for a
 * certain animation or state, and look at what plays at that moment. Waiter and Receptionist come
 * from static instances, which belong to the game held in the field.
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
    /// Searched anew at each read, so it can be someone else later, or null when no guest is
    /// active. Keep it in a local to follow one person.
    /// </summary>
    CustomerController Guest => game.Guests.listCustomer.Find(static c => c.Node.Active)!;

    public StaffTests()
    {
        game.Level.StartLevel();
        game.Until(() => game.Guests.GetFirstCusCheckIn("CheckIn") != null, "the first guest's order");
        Assert.Same(game.Guests.GetFirstCusCheckIn("CheckIn"), game.Guests.GetFirstCusOrderInDic("CheckIn"));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_second_look_for_a_room_shows_that_there_is_none_for_as_long_as_the_first()
    {
        var bubble = Receptionist.bubble;
        bubble.ShowBubbleDontHaveRoom(1.5f);
        game.Run(1.2f);
        // The second call comes at 1.2 s and has to last until 1.2 + 1.5 = 2.7 s. At 2.4 s the
        // first call's time is long over, but the bubble must still show; at 2.9 s it must be
        // gone.
        bubble.ShowBubbleDontHaveRoom(1.5f);
        game.Run(1.2f);
        Assert.True(bubble.IsActive);
        game.Run(.5f);
        Assert.False(bubble.IsActive);
    }

    [Fact]
    public void Nothing_interrupts_the_cheering()
    {
        var room = game.Level.objGamePlay!.Find("room_1")!;
        room.Get<InteractToMove>()!.SetRoomToDirty();
        Waiter.TakeItemToHand(GamePlayConfig.Instance!.GetFoodInforByNameCode("broom")!);
        // The second tap leaves a job waiting behind the cleaning. If the win did not stop him, he
        // would walk off to the machine and his place would change.
        game.Tap("room_1", "juice_machine");
        game.Until(() => room.GetBelow<TimerItem>() is { IsActive: true, fillImage.Fill: > .6f }, "cleaning");
        game.Tap("desk_in");
        game.Until(() => Receptionist.currSkeleton.Animation == MainCharAnim.Talk, "her greeting");
        var place = Waiter.Node.WorldPosition;
        game.Level.HandleGameWin();
        // The check runs again and again during the 1.9 seconds, so even a short return to work or
        // talk is noticed.
        game.Run(1.9f, () => Assert.Equal((MainCharAnim.Win, MainCharAnim.Win, place),
            (Waiter.currSkeleton.Animation, Receptionist.currSkeleton.Animation, Waiter.Node.WorldPosition)));
        // The cleaning was more than 60 percent done when the level was won, and the room still
        // ends up clean.
        Assert.Equal(ItemStatus.Free, room.Get<InteractToMove>()!.status);
    }

    [Fact]
    public void Full_hands_go_to_the_head_and_take_their_things_up_again()
    {
        // Two things fill both hands, so the closet can give him nothing and he reaches for his
        // head instead.
        foreach (string thing in new[] { "juice", "broom" }) Waiter.TakeItemToHand(GamePlayConfig.Instance!.GetFoodInforByNameCode(thing)!);
        game.Tap("closet");
        game.Until(() => Waiter.currSkeleton.Animation == MainCharAnim.HandFull, "his reaching for the head");
        // The pose for held things must be off while the arms go up, and HandLeft has to come back
        // on the same track afterwards.
        Assert.Null(Waiter.currSkeleton.PlayingOn(1));
        game.Until(() => Waiter.status == CharacterStatus.Free, "its end");
        Assert.Equal(MainCharAnim.HandLeft, Waiter.currSkeleton.PlayingOn(1));
    }

    /// <summary>With full hands he walks to each thing, reaches for his head and goes on.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(20)]
    [InlineData(30)]
    public void He_gets_through_his_jobs_as_fast_on_a_slow_computer(int framesPerSecond)
    {
        foreach (string thing in new[] { "juice", "broom" }) Waiter.TakeItemToHand(GamePlayConfig.Instance!.GetFoodInforByNameCode(thing)!);
        // This round is not measured. It brings him to the juice machine, where each round ends,
        // so that both rounds below start from the same place.
        SecondsForJobs(60);
        // The tolerance is one and a half frames of the slower run: .15 s at 10 frames per second,
        // .05 s at 30.
        Assert.Equal(SecondsForJobs(60), SecondsForJobs(framesPerSecond), 1.5f / framesPerSecond);

        float SecondsForJobs(int framesPerSecond)
        {
            game.Tap("closet", "juice_machine", "closet", "juice_machine");
            int frames = 0;
            // A round is over when no place is left to visit and he is free. Either alone is too
            // little, since he can still be busy at the last place.
            for (; Waiter.GetNumPositon() > 0 || Waiter.status != CharacterStatus.Free; frames++)
                game.Stage.FrameInSteps(1.0 / framesPerSecond, static _ => { });
            return (float)frames / framesPerSecond;
        }
    }

    [Fact]
    public void A_room_tapped_before_the_greeting_stays_free()
    {
        // All three taps come before she has greeted the guest, so the tap on the room finds
        // nobody to give it to and must not be kept for later.
        game.Tap("desk_out", "desk_in", "room_1");
        game.Run(5);
        Assert.False(Guest.IsReceiveRoom());
    }

    [Fact]
    public void A_door_shuts_behind_its_guest()
    {
        var door = game.Level.objGamePlay!.Find("room_1")!.GetBelow<RoomDoor>()!;
        // Kept in a local, because the wait below has to follow this very guest.
        var guest = Guest;
        game.Tap("desk_in");
        game.Until(InteractItemManager.Instance!.CheckHasRoomEnable, "the marks on the rooms");
        game.Tap("room_1");
        // Also stops if the door changes too early. The guest is then not yet in the room and the
        // comparison below fails, instead of the wait hiding the mistake.
        game.Until(() => guest.isInRoom || !door.doorReserved.ActiveInTree || door.doorClosed.ActiveInTree, "the guest's arrival");
        Assert.Equal((true, false, true), (guest.isInRoom, door.doorReserved.ActiveInTree, door.doorClosed.ActiveInTree));
    }

    [Fact]
    public void No_room_shows_for_a_second_while_the_next_job_begins()
    {
        // With all open rooms dirty there is none to offer, which brings up the sign at the desk.
        foreach (var room in InteractItemManager.Instance!.OpenRooms) room.SetRoomToDirty();
        game.Tap("desk_in", "desk_out");
        game.Until(() => Receptionist.bubble.Node.Active, "the sign");
        // The sign must stand for .9 s although she already has her next job, and be gone by 1.1
        // s.
        game.Run(.9f, () => Assert.True(Receptionist.bubble.Node.Active));
        game.Run(.2f);
        Assert.False(Receptionist.bubble.Node.Active);
    }

    [Fact]
    public void Guests_stop_talking_when_they_have_a_room()
    {
        game.Tap("desk_in");
        game.Until(() => Guest.currSkeleton.PlayingOn(2) == CustomerAnim.Talk, "the talk");
        game.Tap("room_1");
        game.Until(() => Guest.isRunning, "the way to the room");
        // Talk plays on a track of its own, so starting to run does not end it by itself; it has
        // to be cleared.
        Assert.Null(Guest.currSkeleton.PlayingOn(2));
    }

    [Fact]
    public void The_receptionist_runs_on_when_a_guest_is_sent_to_a_room()
    {
        game.Tap("desk_in");
        game.Until(() => Receptionist.currSkeleton.Animation == MainCharAnim.Talk, "her greeting");
        game.Tap("desk_out");
        game.Until(() => Receptionist.isRunning, "her way to the other desk");
        // The guest gets the room while she is already on her way. Sending the guest off must not
        // replace her running with another animation.
        game.Tap("room_1");
        Assert.Equal(MainCharAnim.Run, Receptionist.currSkeleton.Animation);
    }
}
