using Lobbyhop.Host.Drawing;

/// <summary>A mark on the piggy bank's scale.</summary>
public sealed class PiggyBankProgress : Component
{
    public Label txtQuantity = null!;
}
