/*
 * Checks the computer and the time shown on the server's card when the player must choose between
 * two saves. Each row leads to that choice by another way: signing in to an account that a guest
 * has overtaken, a refused push, or the login after a sleep. The expected time is read straight
 * from the server's database just before the step that brings up the card, because a later push
 * would change it.
 */
using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Lobbyhop.Tests;

/// <summary>Whoever has to give up one of two saves sees when and on which computer the online one was saved.</summary>
public sealed class ChoiceCardTests : IDisposable
{
    const string Here = "headless", Tablet = "tablet";

    /// <summary>
    /// Created inside the test, since the language comes from the row.
    /// </summary>
    WholeGame game = null!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("sign-in", Here, "en", "MMM d, h:mm tt")]
    [InlineData("sign-in to a save from an older version", Here, "en", "MMM d, h:mm tt")]
    [InlineData("push", WholeGame.OtherDevice, "de", "d.M., H:mm 'Uhr'")]
    [InlineData("sleep", WholeGame.OtherDevice, "de", "d.M., H:mm 'Uhr'")]
    public void It_is_on_the_card_after(string reason, string computer, string language, string format)
    {
        game = new(new() { Won = 6, Language = language });
        game.ClearMap();
        game.WaitUntil(static () => !DataSyncUtils.HasUnsent);
        // Remembered now, because leaving to a guest changes the current id and the database is
        // asked for this account.
        int account = DataLoginUtils.SyncUserId;
        if (reason is "push" or "sleep") PlayOnTablet();
        else
        {
            SignIn();
            LeaveToGuest();
        }
        // An account without a device name must still show this computer's name on the card.
        // RETURNING gives the update a result, which Read needs.
        if (reason.Contains("older")) Read<string>("UPDATE accounts SET device_name = '' RETURNING device_name");
        string time = Read<string>($"SELECT last_sync FROM accounts WHERE id = {account}");

        if (reason == "push")
        {
            // The changed gems cause a push, which the server answers with the question, as the
            // tablet has pushed in between.
            CurrencyManager.SetGem(5);
            game.Tap("UIMsgBox/btnYes");
        }
        else if (reason == "sleep") game.Sleep(TimeSpan.FromHours(1));
        else SignIn();
        var card = game.WaitFor<UIChooseData>().serverData;
        // The text bears no time zone, and ToLocalTime takes such a value as UTC.
        var saved = DateTime.ParseExact(time, "yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture).ToLocalTime();
        Assert.Equal((computer, saved.ToString(format, CultureInfo.InvariantCulture)), (card.txtDevice.Text, card.txtTime.Text));
    }

    /// <summary>
    /// Logs the tablet in under this device's user name, so both share one account, and then pushes
    /// from it.
    /// </summary>
    void PlayOnTablet()
    {
        game.Stage.Http.Post("/api/user_login_by_device_id", [new("username", DataLoginUtils.GetDeviceID()), new("device_id", Tablet)],
            static _ => { });
        game.Frame();
        game.PushFrom(Tablet);
    }

    void SignIn()
    {
        APIServerManager.Instance.LoginSocial();
        game.Type("inputLoginName", "Ada");
        game.Tap("btnSignIn");
    }

    /// <summary>The guest gets further than the account.</summary>
    void LeaveToGuest()
    {
        game.ClearMap();
        game.WaitUntil(static () => !DataSyncUtils.HasUnsent);
        int account = DataLoginUtils.SyncUserId;
        APIServerManager.Instance.DoLogOut();
        // The id is 0 between the logout and the new login, so both 0 and the old id mean that the
        // guest is not there yet.
        game.WaitUntil(() => DataLoginUtils.SyncUserId != account && DataLoginUtils.SyncUserId != 0);
        game.ClearMap();
        // Level 9 is beyond the 6 levels won on the account, so signing in cannot simply take one
        // save for the other.
        DataManager.Get().GetDataHotel(1).Level = 9;
    }

    /// <summary>
    /// Opens the server's database file beside the running server. Pooling is off so that disposing
    /// the connection really closes the file.
    /// </summary>
    T Read<T>(string sql)
    {
        using var connection = new SqliteConnection($"Data Source={game.DataFolder}/server/server.db;Pooling=false");
        connection.Open();
        using var command = new SqliteCommand(sql, connection);
        return (T)command.ExecuteScalar()!;
    }
}
