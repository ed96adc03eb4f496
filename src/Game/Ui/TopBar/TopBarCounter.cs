using Lobbyhop.Host.Drawing;

/// <summary>A number of the top bar, with the icon that rewards fly to.</summary>
public sealed class TopBarCounter : Component
{
    public Image imgIcon = null!;
    public Label? txtNumber;

    Tween? counting, pulse;
    int shown, target;

    public Vector2 IconPosition => imgIcon.Node.WorldPosition;

    /// <summary>At once; a count that is under way ends.</summary>
    public void Show(int balance)
    {
        counting?.Kill();
        target = balance;
        Write(balance);
    }

    /// <summary>From the number that is seen to the balance, which it never misses: a newer count replaces an older one.</summary>
    public void CountTo(int balance, float seconds)
    {
        if (balance == target) return;
        target = balance;
        counting?.Kill();
        counting = Node.Count(shown, balance, seconds, Write);
    }

    void Write(int number)
    {
        shown = number;
        if (txtNumber != null) txtNumber.Text = number.ToString();
    }

    /// <summary>A reward has landed.</summary>
    public void Pulse()
    {
        pulse?.Kill();
        pulse = imgIcon.Node.Pulse();
    }
}
