namespace CardGame;

public sealed class ModelLevel
{
    public int num_row;

    /// <summary>An even number.</summary>
    public int num_card;

    /// <summary>A card's width and height, in canvas units.</summary>
    public int img_size = 100;

    /// <summary>In seconds.</summary>
    public int time = 15;
    public int score_add = 1;
}
