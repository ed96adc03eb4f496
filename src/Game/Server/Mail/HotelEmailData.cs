/// <summary>What a mail sets in one hotel; negative numbers leave things as they are. The members are named as on the wire.</summary>
public sealed class HotelEmailData
{
    public int id;
    public int level;
    public int coin;
    public int total_stars;
    public int lvl_stage;
    public int unlock_state;
    public int key;
}
