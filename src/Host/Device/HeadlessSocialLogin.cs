namespace Lobbyhop.Host.Device;

/// <summary>A social network at which every sign-in is cancelled.</summary>
public sealed class HeadlessSocialLogin : ISocialLogin
{
    public SocialProfile? User => null;
    public string AccessToken => "";

    public void SignIn(Action done) => Stage.Current.Mailbox.Post(done);
    public void SignOut() { }
}
