namespace GamePlay;

/// <summary>What has happened in the running level.</summary>
public sealed class LevelDataCount
{
    /// <summary>Guests who have come.</summary>
    public int num_cus;
    public int gold;
    public int likes;
    public int smiles;
    public int keys;
    public int match_keys;
    public int no_expire;
    public int no_banished;
    public int no_trash;
    public int num_cus_checkout;

    public LevelDataCount Clone() => (LevelDataCount)MemberwiseClone();
}
