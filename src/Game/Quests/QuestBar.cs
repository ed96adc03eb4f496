using Lobbyhop.Host.Drawing;

/// <summary>A score against its goal, on a "Common/Bar".</summary>
public sealed class QuestBar : Component
{
    public Image bar = null!;
    public Label txtProgress = null!;

    public void Show(int score, int goal)
    {
        bar.Fill = goal > 0 ? (float)score / goal : 1;
        txtProgress.Text = $"{score}/{goal}";
    }
}
