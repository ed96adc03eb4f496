namespace GamePlay;

/// <summary>The upgrades of this hotel's things, as they count in the running level.</summary>
public static class UpgradeGameplayManager
{
    public static UpgradeData? GetUpgradeConfig(string configName) => UpgradeManager.GetUpgradeData(configName);
    public static int GetLevelUpgradeByConfigName(string configName) => GetUpgradeConfig(configName)?.level ?? 1;
}
