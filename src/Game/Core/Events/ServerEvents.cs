/// <summary>An attempt to log in has ended; without a result it failed.</summary>
public struct ServerLoginEvent
{
    public APILoginResult? result;
    public bool loginSocial;

    /// <summary>This account was logged in already, so nothing that the player has open changes.</summary>
    public bool isRepeated;
}

public struct ServerLogoutEvent;

/// <summary>One of two saved games was chosen: this device's or the server's.</summary>
public struct ServerChooseDataEvent
{
    public bool chooseLocal;
}

public struct ServerChooseDataPopupEvent;

/// <summary>The server has accepted the player's new name or picture.</summary>
public struct ProfileChangeEvent;

/// <summary>Other players' profiles have arrived.</summary>
public struct MemberDataLoaded;
public struct EmailUpdateEvent;
