/*
 * Runs the game's particle effects on a Stage with a fixed seed and checks that they show
 * something, end and can start again. Run moves the stage on in steps of a sixtieth of a second,
 * and nothing changes between its calls except by what a test does itself.
 */
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Tests;

public sealed class ParticlesTests : IDisposable
{
    readonly Stage stage = new(new() { Content = [GameContent.Folder], Seed = 1 });

    void Run(float seconds)
    {
        for (int i = 0; i < MathF.Round(seconds * 60); i++) stage.Frame(1 / 60.0);
    }

    [Fact]
    public void Every_effect_can_be_seen_and_clears_itself_away()
    {
        var thing = new Node("thing", stage.Lasting) { Size = new(1) };
        foreach (var name in stage.EffectTable.Names)
        {
            var effect = Effects.Show(name, thing);
            Run(.15f);
            using var seen = stage.TakePicture(320, 180);
            using var pixels = seen.PeekPixels();
            // The picture is clear where nothing was drawn, so a single pixel that is not 0 proves
            // the effect visible.
            Assert.True(pixels.GetPixelSpan<uint>().ContainsAnyExcept(0u), name + " shows nothing");
            effect.Stop();
            Run(3);
            Assert.False(effect.Alive, name + " stays");
        }
        Assert.Empty(LoggedErrors.Take());
        Assert.Empty(thing.Children);
    }

    [Fact]
    public void An_effect_starts_again_when_its_node_is_shown_again()
    {
        var node = new Node("star", stage.Lasting);
        var stars = new Particles { Effect = "star" };
        node.Add(stars);
        Run(1);
        Assert.True(stars.Over);
        // Hiding and showing the node is all it takes; nobody calls the effect again.
        node.Active = false;
        node.Active = true;
        Assert.False(stars.Over);
    }

    [Fact]
    public void A_stream_goes_on_until_it_is_stopped()
    {
        var smoke = Effects.Show("smoke", Vector2.Zero);
        Run(10);
        Assert.True(smoke.Playing);
        // Stopping ends the supply, not the smoke in the air: the effect still lives one second
        // later and is gone after two.
        smoke.Stop();
        Run(1);
        Assert.True(smoke.Alive);
        Run(1);
        Assert.False(smoke.Alive);
    }

    public void Dispose()
    {
        stage.Dispose();
    }
}
