/*
 * Turns the consent strings in the native preferences into yes or no answers about ads. A purpose
 * counts only if the vendor's own flag is set in the matching vendor string too, and one failing
 * purpose refuses the whole list.
 */
using Lobbyhop.Host.Device;
using PX.Utils;

namespace ExternalModules;

/// <summary>What the stored consent strings allow. Missing strings allow nothing.</summary>
public static class AdConsent
{
    static readonly int[] basicPurposes = [1], personalPurposes = [1, 3, 4], measurementPurposes = [2, 7, 9, 10];

    public static bool isCMPConsent() => CanShowAds() || CanShowPersonalizedAds();
    public static bool CanShowAds() => HasConsentFor(basicPurposes) && HasConsentOrLegitimateInterestFor(measurementPurposes);

    public static bool CanShowPersonalizedAds() =>
        HasConsentFor(personalPurposes) && HasConsentOrLegitimateInterestFor(measurementPurposes);

    static bool HasConsentFor(int[] purposes) => purposes.All(HasConsent);
    /// <summary>
    /// Each purpose may pass in its own way: 2 by consent and 7 by interest is enough for those
    /// two.
    /// </summary>
    static bool HasConsentOrLegitimateInterestFor(int[] purposes) => purposes.All(static p => HasConsent(p) || HasInterest(p));

    static bool HasConsent(int purpose) =>
        HasAttribute(TcfKeys.VendorConsents, TcfKeys.AdVendor) && HasAttribute(TcfKeys.PurposeConsents, purpose);

    static bool HasInterest(int purpose) =>
        HasAttribute(TcfKeys.VendorInterests, TcfKeys.AdVendor) && HasAttribute(TcfKeys.PurposeInterests, purpose);

    /// <summary>
    /// Positions count from 1, so purpose 3 reads index 2. A string that is missing or too short
    /// gives '\0' there, which counts as a refusal.
    /// </summary>
    static bool HasAttribute(string key, int position) => PlayerPrefsNative.GetString(key, "").ElementAtOrDefault(position - 1) == '1';
}
