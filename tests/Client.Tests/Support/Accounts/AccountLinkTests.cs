/*
 * Plays the linking of one player's progress across two computers against a server that the first
 * session starts and the second shares through Beside. Begin opens the settings and asks to
 * connect, Link goes on through the messenger's dialog, and Confirm plays the bot by posting to
 * the server's operator endpoint. The second session then meets the first one's progress and must
 * choose, after which unlinking is tried too. Restarts in between show that the link and its
 * removal are stored.
 */
using System.Net.Http.Headers;
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Platform.Assets;
using Murvel.Platform.Input;
using Murvel.Shared.Network;

namespace Murvel.Client.Tests.Support;

/// <summary>Two computers, one player.</summary>
public sealed class AccountLinkTests
{
    private const string Key = "a key of the operator's own";

    [Theory]
    [InlineData("firstButton", false)]
    [InlineData("secondButton", true)]
    public void AnotherComputerFindsTheProgressAndThePlayerChooses(string button, bool takesOther)
    {
        // The server and the bot's request in Confirm must hold the same operator key.
        using var first = PlaySession.AtHome(options: new() { Server = server => server with { OperatorKey = Key, TelegramBot = "murvel_bot" } });
        Link(first).UntilDone(() => IsLinked(first)).Restart();
        Assert.True(IsLinked(first));
        var uid = first.Game.PlayerUid;

        using var second = new PlaySession(new() { Beside = first });
        var own = second.Game.PlayerUid;
        Link(second).Window<RestoreProgressDialog>();
        // Closing the dialogs ends the running attempt, so the code waits until no service is in
        // progress before it begins again. The choice must then come back without a new
        // confirmation by the bot.
        second.Game.DialogsManager.CloseAllDialogs(); // As the player's end in a fight does.
        second.UntilDone(() => !second.Game.SocialServices.IsAnyServiceInProgress);
        Begin(second).Window<RestoreProgressDialog>();
        second.Press(Murvel.Platform.Input.Key.Escape).Window<RestoreProgressDialog>(); // Only a choice closes it.
        Assert.DoesNotContain(second.Log, line => line.Contains(uid)); // Beside it would stand the key.
        second.Click(button).Window<SelectProgressConfirmationDialog>();
        second.Click("confirmButton");
        // Taking the other progress loads another game, so second.Game is read anew at each check
        // instead of being kept in a variable.
        if (takesOther)
            second.UntilDone(() => second.Game is { LoadCompleted: true } && second.Game.PlayerUid == uid).UntilPlaying();
        second.UntilDone(() => IsLinked(second));
        Assert.Equal(takesOther ? uid : own, second.Game.PlayerUid);

        second.Restart().Game.DialogsManager.Get<SettingsAccountDialog>()!.Show();
        second.Window<SettingsAccountDialog>();
        second.Click("disconnectButton").Window<SettingsAccountWarningDialog>();
        second.Click("confirmButton").UntilDone(() => !IsLinked(second));
        Assert.False(IsLinked(second.Restart()));
    }

    private static bool IsLinked(PlaySession play) => play.Game.SocialServices.GetSocialService(TypeSocial.Telegram) is { IsConnected: true };

    private static PlaySession Link(PlaySession play)
    {
        // The hook serves only to watch the requests; it returns false each time, so no reply is
        // lost.
        play.Network.LosesReply = request =>
        {
            // The pattern matches when the marker occurs exactly once: "telegramidget?guid=abc"
            // splits into "" and "abc", and the second part is the guid to confirm.
            if (request.Split("telegramidget?guid=") is [_, var guid])
                Confirm(play.ServerAddress, guid.Trim());
            return false;
        };
        Begin(play).Window<TelegramSocialDialog>();
        return play.Click("doneButton");
    }

    private static PlaySession Begin(PlaySession play)
    {
        play.Game.DialogsManager.Get<SettingsAccountDialog>()!.Show();
        play.Window<SettingsAccountDialog>();
        play.Click("connectButton").Window<SelectProgressConfirmationDialog>();
        return play.Click("confirmButton");
    }

    /// <summary>What the messenger's bot does when the player presses Start.</summary>
    private static void Confirm(Uri server, string guid)
    {
        using var http = new HttpClient { Timeout = TimeSpan.FromMinutes(10) };
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(server, "operator/confirm"))
        {
            Content = new FormUrlEncodedContent([new("guid", guid), new("id", "odo")]),
        };
        request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", Key);
        http.Send(request).EnsureSuccessStatusCode();
    }
}
