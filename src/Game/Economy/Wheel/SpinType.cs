/// <summary>Special and jackpot slices show a picture of their own in place of their rewards.</summary>
public enum SpinType { Normal, Special, Jackpot }
