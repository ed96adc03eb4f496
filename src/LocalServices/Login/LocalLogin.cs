/*
 * Keeps the signed-in profile as JSON in the device preferences, where User reads it again at each
 * access. SignIn shows the form and passes its trimmed texts to SignInAs, which derives the id and
 * stores the profile. AccessToken signs that id with the key that the server checks logins
 * against.
 */
using System.Security.Cryptography;
using System.Text;
using Lobbyhop.Host;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Interface;
using Newtonsoft.Json;

namespace Lobbyhop.LocalServices;

/// <summary>A social network that is only a form: the same name and mail address give the same id on every device.</summary>
public sealed class LocalLogin(LoginKey key) : ISocialLogin
{
    const string UserKey = "social_user";

    Node? form;

    public SocialProfile? User => JsonConvert.DeserializeObject<SocialProfile>(Stage.Preferences.Device.GetString(UserKey));
    public string AccessToken => User is { } user ? key.Sign(user.Id) : "";

    static Stage Stage => Stage.Current;

    public void SignIn(Action done)
    {
        form?.Destroy();
        var shown = Stage.Layouts.Make("Lasting/LoginForm", Stage.Lasting);
        form = shown;
        var name = Part<TextField>("inputLoginName");
        var mail = Part<TextField>("inputLoginMail");
        var confirm = Part<Button>("btnSignIn");

        confirm.Interactable = false;
        name.Limit = PlayerNames.MaxLength;
        // The name is tested as SignInAs will get it, so blanks alone leave the button disabled.
        name.Changed += text => confirm.Interactable = PlayerNames.IsValid(text.Trim());
        name.Submitted += _ => mail.Focus();
        mail.Submitted += _ => confirm.Click();
        confirm.AddListener(() =>
        {
            // Stored before done runs, so that done finds the new User; cancelling runs done too,
            // but stores nothing.
            SignInAs(name.Text.Trim(), mail.Text.Trim());
            Close();
        });
        Part<Button>("btnSignInCancel").AddListener(Close);
        name.Focus();

        T Part<T>(string part) where T : class => shown.Find(part)!.Get<T>()!;

        void Close()
        {
            shown.Destroy();
            done();
        }
    }

    /// <summary>What the form does when it is confirmed.</summary>
    public void SignInAs(string name, string email)
    {
        // The line break keeps "ab" with "c" apart from "a" with "bc", and letter case is ignored.
        // The first 8 bytes give an id of 16 hex digits.
        byte[] hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{name}\n{email}".ToLowerInvariant()));
        var user = new SocialProfile(Convert.ToHexStringLower(hash, 0, 8), name, email);
        Stage.Preferences.Device.SetString(UserKey, JsonConvert.SerializeObject(user));
    }

    public void SignOut() => Stage.Preferences.Device.SetString(UserKey, "");
}
