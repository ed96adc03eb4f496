/// <summary>The numbers are those on the wire. Opening an address is for visible mail, the others are for hidden mail.</summary>
public enum EMAIL_EXTEND_ACTION
{
    NONE = 0,
    OPEN_URL = 1,
    DOWNLOAD_REST = 2,
    DISABLE_INTER_ADS = 3,
    SET_IAP_COUNT_SPENT = 4,
}
