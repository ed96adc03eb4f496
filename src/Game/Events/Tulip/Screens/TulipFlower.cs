using Lobbyhop.Host.Drawing;

namespace EventTulip;

/// <summary>The tulip in its pot, which grows by one step with every stage.</summary>
public sealed class TulipFlower : Component
{
    public Image imgFlower = null!;
    public List<Particles> bursts = [];

    /// <summary>How many pictures there are.</summary>
    public int steps;

    int step;

    /// <param name="step">From 1.</param>
    public void Show(int step)
    {
        this.step = step;
        imgFlower.Picture = $"tulip_flower_{Math.Min(step, steps)}";
    }

    public void Grow(Action grown)
    {
        var plant = imgFlower.Node;
        Node.Sequence().Append(plant.ScaleTo(new Vector2(1.12f, .8f), .3f)).Call(() =>
        {
            Show(step + 1);
            foreach (var burst in bursts) burst.Play();
        }).Append(plant.ScaleTo(1, .6f).Eased(Ease.OutBack)).Then(grown);
    }
}
