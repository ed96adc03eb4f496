namespace Lobbyhop.Host.Device;

/// <summary>The consent strings of TCF version 2: "0" and "1", where position n (from 1) stands for purpose or vendor n.</summary>
public static class TcfKeys
{
    public const string PurposeConsents = "IABTCF_PurposeConsents";
    public const string PurposeInterests = "IABTCF_PurposeLegitimateInterests";
    public const string VendorConsents = "IABTCF_VendorConsents";
    public const string VendorInterests = "IABTCF_VendorLegitimateInterests";

    /// <summary>The position of the ad vendor in the vendor strings.</summary>
    public const int AdVendor = 755;
}
