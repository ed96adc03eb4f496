/*
 * Wraps the second-chance settings that CallNeedSecondChange reads through TableManager.
 */
using GamePlay;

public sealed class TableSecondChance
{
    public SecondChanceConfig datas = new();
}
