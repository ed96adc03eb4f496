namespace GamePlay;

/// <summary>How a guest is to be made.</summary>
public sealed record CusCreatInfor(bool isSpecial = false, bool isCountCusChange = true, bool isRemoveFoodFromDB = true);
