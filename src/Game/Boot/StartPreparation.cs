/*
 * Prepares the pictures under art/interface group by group, each group only after the one before
 * has completed. Then the progress display fades and the Cheers on the stage begin.
 */
using Lobbyhop.Host.Drawing;

/// <summary>Draws what the game needs first while the start screen is up, and shows how far it is.</summary>
public sealed class StartPreparation : Component
{
    const int PicturesAtOnce = 12;

    public Node groupProcess = null!;
    public Image imgProcess = null!;
    public Label txtPercent = null!;

    protected override void OnStart() => Run(Prepare());

    IEnumerator<Wait> Prepare()
    {
        // Prepare is given the names without their extension.
        var pictures = Stage.Content.List("art/interface").Select(p => Path.ChangeExtension(p, null)).Chunk(PicturesAtOnce).ToArray();
        for (int i = 0; i < pictures.Length; i++)
        {
            // Counts the groups already done: four of them show 0, 25, 50 and 75 %, and Show(1)
            // adds the end. Without pictures only the end is shown.
            Show((float)i / pictures.Length);
            var work = Stage.Pictures.Prepare(pictures[i]);
            yield return Wait.Until(() => work.IsCompleted);
        }
        Show(1);
        yield return Wait.Seconds(.5f);
        groupProcess.FadeTo(0, .3f);
        foreach (var hero in Stage.FindAll<Cheers>()) hero.Cheer();
    }

    void Show(float progress)
    {
        imgProcess.Fill = progress;
        txtPercent.Text = $"{(int)(progress * 100)} %";
    }
}
