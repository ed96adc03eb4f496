namespace GamePlay;

/// <summary>How a guest is to be made.</summary>
public readonly record struct CusCreatInfor(bool isSpecial = false, bool isCountCusChange = true, bool isRemoveFoodFromDB = true);
