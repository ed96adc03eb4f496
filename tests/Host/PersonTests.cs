/*
 * Plays the animations of people and figures on a Stage and checks their lengths, ends, overlays
 * and movements. Make puts a Person on a node below the stage's lasting node, and Run or Frame
 * then moves time on, without which no animation advances or ends. Places of bones are read from
 * the person after a frame, relative to its node.
 */
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Tests;

public sealed class PersonTests : IDisposable
{
    readonly Stage stage = new(new() { Content = [GameContent.Folder] });

    Person Make(string look)
    {
        var person = new Person { Look = look };
        new Node(look, stage.Lasting).Add(person);
        return person;
    }

    /// <summary>
    /// The seconds are rounded to whole frames, so 1/60 gives exactly one and .5 gives 30.
    /// </summary>
    void Run(float seconds)
    {
        for (int i = 0; i < MathF.Round(seconds * 60); i++) stage.Frame(1 / 60.0);
    }

    /// <summary>Guests stand still and popups wait for as long as these take.</summary>
    [Theory]
    [InlineData("guest", "Happy", 1, false)]
    [InlineData("guest", "Angry", 1.2f, false)]
    [InlineData("guest", "Face_smile", .8f, false)]
    [InlineData("guest", "Talk", 1, true)]
    [InlineData("guest", "Walk", .7f, true)]
    [InlineData("guest", "Wait", 4, true)]
    [InlineData("guest", "Boil", .8f, true)]
    [InlineData("guest", "Idle", 2.4f, true)]
    [InlineData("waiter", "Fail", 1, false)]
    [InlineData("waiter", "Win", 2, true)]
    [InlineData("waiter", "Lose", 2, false)]
    [InlineData("waiter", "Run", .5f, true)]
    [InlineData("waiter", "Job", .6f, true)]
    [InlineData("waiter", "Hand_left_middle", 1.2f, true)]
    [InlineData("waiter", "Hand_right_middle", 1.2f, true)]
    [InlineData("receptionist", "Fail", 1, false)]
    [InlineData("receptionist", "Win", 2, true)]
    [InlineData("receptionist", "Lose", 2, false)]
    [InlineData("receptionist", "Talk", 1.6f, false)]
    [InlineData("receptionist", "Job", .8f, true)]
    public void Everybody_can_do_what_the_game_asks_for(string kind, string animation, float seconds, bool loops)
    {
        // The second part of each path names the look, and several paths may share one, hence
        // Distinct. "guest" stands for every look that begins with it, so a new guest is tested
        // without a change here.
        var looks = stage.Content.List("people").Select(p => p.Split('/')[1]).Where(l => l.StartsWith(kind)).Distinct().ToArray();
        Assert.NotEmpty(looks);
        Assert.All(looks, look =>
        {
            var person = Make(look);
            Assert.Equal(seconds, person.LengthOf(animation));
            bool ended = false;
            person.Play(animation, ended: () => ended = true);
            // A tenth of a second more than the length is enough for the end to be reported. An
            // animation that loops must not report one.
            Run(seconds + .1f);
            Assert.Equal(!loops, ended);
        });
    }

    [Theory]
    [InlineData("delivery_box", "unbox", 2.84f)]
    [InlineData("delivery_box", "unbox2", .84f)]
    public void Figures_last_as_long_as_their_popups_wait(string figure, string animation, float seconds) =>
        Assert.Equal(seconds, Make(figure).LengthOf(animation));

    /// <summary>
    /// The first animation runs on track 0 and the hands on 1 and 2 above it. The reset must empty
    /// the upper two and leave "Run" going.
    /// </summary>
    [Fact]
    public void Resetting_the_pose_clears_the_overlays_and_keeps_the_first_animation()
    {
        var waiter = Make("waiter_1");
        waiter.Play("Run");
        waiter.Play("Hand_left_middle", 1);
        waiter.Play("Hand_right_middle", 2);
        waiter.ResetPose();
        Assert.Equal(("Run", null, null), (waiter.PlayingOn(), waiter.PlayingOn(1), waiter.PlayingOn(2)));
    }

    [Fact]
    public void A_paused_person_keeps_its_place_in_the_animation()
    {
        var guest = Make("guest_lady");
        bool ended = false;
        guest.Play("Happy", ended: () => ended = true);
        Run(.5f);
        // Happy takes one second. Half of it passes before the pause, two seconds must not count,
        // and .6 more carry it past the end.
        guest.TimeScale = 0;
        Run(2);
        Assert.False(ended);
        guest.TimeScale = 1;
        Run(.6f);
        Assert.True(ended);
    }

    [Fact]
    public void A_node_follows_the_hand_and_its_side_when_the_person_turns()
    {
        var waiter = Make("waiter_1");
        waiter.Play("Hand_left_middle", 1);
        var hand = new Node("hand", waiter.Node);
        hand.Add(new BoneFollower { Person = waiter, Bone = "hand_left" });
        // The follower gets its place while frames run, so the node's position means nothing
        // before this.
        Run(.2f);
        Assert.InRange(hand.Position.X, -1, -.2f);
        Assert.InRange(hand.Position.Y, .5f, 1.2f);
        float x = hand.Position.X;
        waiter.FlipX = true;
        Run(1 / 60f);
        // One frame after the turn the hand must be as far out on the other side, with .02 left
        // for its own movement in that frame.
        Assert.Equal(-x, hand.Position.X, .02f);
    }

    /// <summary>Guests go into their rooms like that, and come out again.</summary>
    [Fact]
    public void Who_vanishes_in_the_middle_of_a_step_walks_on_later()
    {
        // The guest shrinks to nothing and is moved on meanwhile, then grows back. The head must
        // be at a normal height again; a place that is no number or far off fails the range.
        var guest = Make("guest_lady");
        guest.Play("Walk");
        guest.Node.Scale = Vector2.Zero;
        guest.Node.Position += Vector2.UnitX;
        Run(.1f);
        guest.Node.Scale = Vector2.One;
        Run(.1f);
        Assert.InRange(guest.PlaceOf("head").Y, .5f, 2.5f);
    }

    [Theory]
    [InlineData("guest_lady", "Walk", 2.5f)]
    [InlineData("guest_granny", "Walk", 2.5f)]
    [InlineData("waiter_1", "Run", 5)]
    [InlineData("waiter_1", "Run", 10)]
    public void Feet_on_the_ground_do_not_slide(string look, string animation, float speed)
    {
        var person = Make(look);
        person.Play(animation);
        Run(.2f);
        var slides = new List<float>();
        // 120 steps of 1/120 second make one second of walking, twice as fine as Run, so a slide
        // is caught between two near poses.
        for (int i = 0; i < 120; i++)
        {
            // The lower foot is taken for the one that carries the weight.
            string foot = person.PlaceOf("foot_left").Y < person.PlaceOf("foot_right").Y ? "foot_left" : "foot_right";
            var before = person.Node.Position + person.PlaceOf(foot);
            // The node moves before the frame, so the animation can answer to this very step.
            person.Node.Position -= new Vector2(speed / 120, 0);
            stage.Frame(1 / 120.0);
            var after = person.Node.Position + person.PlaceOf(foot);
            // A foot counts as on the ground if it is below .085 both before and after. Feet being
            // lifted or set down are left out.
            if (Math.Max(before.Y, after.Y) < .085f) slides.Add(Math.Abs(after.X - before.X));
        }
        Assert.NotEmpty(slides);
        // The median is tested, so a few frames in which the feet change over do no harm. At speed
        // 2.5 a step is about .021, and the foot may slide a fifth of it, about .004.
        Assert.InRange(slides.Order().ElementAt(slides.Count / 2), 0, speed / 120 * .2f);
    }

    public void Dispose() => stage.Dispose();
}
