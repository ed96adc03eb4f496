namespace Lobbyhop.Host.Device;

/// <summary>A social network that vouches for who the player is.</summary>
public interface ISocialLogin
{
    /// <summary>Null while nobody is signed in.</summary>
    SocialProfile? User { get; }

    /// <summary>Proves the user's identity to the game server; empty while nobody is signed in. Never store or log it.</summary>
    string AccessToken { get; }

    /// <summary>Calls back later, whether the player signed in or cancelled.</summary>
    void SignIn(Action done);

    void SignOut();
}
