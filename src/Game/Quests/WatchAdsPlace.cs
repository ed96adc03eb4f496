/// <summary>What an ad was watched for.</summary>
public enum WatchAdsPlace { normal, double_reward, lucky_box }
