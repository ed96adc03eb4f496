/*
 * Tells ad requests apart; in HeadlessAds, only RewardedVideo can bring a reward.
 */
namespace Lobbyhop.Host.Device;

public enum AdKind { RewardedVideo, Interstitial }
