/*
 * Tests the queue of notices, the message about a failed save, and the mock profile and ladders
 * that answer without a server. The queue is tried first with a recording Notice that closes on
 * demand, and then in a played game with real windows. Answers and failures arrive in later
 * frames, so local helpers run the game until a callback has set a flag or raised a count.
 */
using System.Numerics;
using System.Security.Cryptography;
using Murvel.Client.Challenges;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Platform.Input;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

/// <summary>The managers that tell the player something, and those that stand in for the server.</summary>
public sealed class NoticeTests
{
    [Fact]
    public void NoticesAreShownOneAtATimeFromTheOldest()
    {
        // The queue only hands the manager on to its notices, and these don't use it, so null will
        // do here.
        var (queue, first, second) = (new GameNotificationController(null!), new Notice("first"), new Notice("second"));
        foreach (var notice in (IGameNotification[])[new NotificationBypass("mark"), first, second])
            queue.AddNotification(notice);

        queue.ShowNotifications();
        queue.ShowNotifications();
        // The bypass has left the queue at once. The first notice is on display but still counted,
        // and asking again neither shows it twice nor brings up the second.
        Assert.Equal((2, 1, 0), (queue.Count, first.Shows, second.Shows));

        // This is the callback the queue gave to Show; calling it removes the first notice and
        // brings up the second.
        first.Dismiss!();
        Assert.Equal((false, 1), (queue.HasNotification("first"), second.Shows));
    }

    /// <summary>Or the first that is closed without its button would bar all later ones.</summary>
    [Fact]
    public void HoweverAClanNoticeIsClosedTheNextOneFollows()
    {
        using var play = PlaySession.AtHome();
        var (queue, message, isRetried) = (new GameNotificationController(play.Game), play.Game.SystemMessageDialog, false);
        // Escape, a click near the corner, another message that takes its place, and the button's
        // key. There is one notice for each way.
        Action[] ways =
        [
            () => play.Press(Key.Escape),
            () => play.Click(new Vector2(20, 20)),
            () =>
            {
                message.ShowPurchaseDefer();
                play.Press(Key.Escape);
            },
            () => play.Press(Key.Enter),
        ];
        foreach (var number in Enumerable.Range(1, ways.Length))
            queue.AddNotification(new NotificationKickedFromClan($"Leader{number}", "Rooks"));

        // What waits for an answer there isn't lost.
        message.ShowAuthenticationError(() => isRetried = true);
        // The error is open at this moment, so the notice must wait. If it took the error's place,
        // Enter would close the notice and the retry would never be called.
        queue.ShowNotifications();
        play.Pass(0.5).Press(Key.Enter);
        Assert.True(isRetried);

        foreach (var (number, close) in ways.Index())
        {
            Assert.True(play.Pass(0.5).Shows($"Leader{number + 1}"));
            // The notice on display still counts, so the number goes from 4 down to 1.
            Assert.Equal(ways.Length - number, queue.Count);
            close();
        }

        Assert.Equal((false, 0), (play.Pass(0.5).Game.IsSystemMessageShown, queue.Count));

        // Nobody sees one that closes within the frame, as all windows do when the player is taken home.
        queue.AddNotification(new NotificationJoinDeclined());
        queue.ShowNotifications();
        play.Game.DialogsManager.CloseAllDialogs();
        // It must be back half a second later and still be counted, since closing it unseen
        // doesn't use it up.
        Assert.Equal((true, 1), (play.Pass(0.5).Game.IsSystemMessageShown, queue.Count));
    }

    [Fact]
    public void AFailedSaveIsToldOnce()
    {
        using var play = PlaySession.AtHome();
        var (wallets, failures) = (play.Game.CryptoManager.InternalData!.Player.ServerWallets, 0);
        play.Game.CryptoManager.OnSaveFailed += () => failures++;
        play.ExpectError("Exception");
        // 2 << 20 is 2,097,152 bytes, or about 2.8 million characters in Base64. Random bytes
        // hardly shrink when compressed, so the save stays too large.
        wallets.OpenPayments["too large"] = Convert.ToBase64String(RandomNumberGenerator.GetBytes(2 << 20));

        FailSave();
        // The first failure opens a message, which is closed here. The second is counted as well
        // but must open nothing.
        Assert.IsType<SystemMessageDialog>(play.TopWindow).Hide();
        FailSave();
        Assert.Null(play.Pass(1).TopWindow);
        wallets.OpenPayments.Clear();

        void FailSave()
        {
            // The save fails in some later frame, so the helper waits until the count has grown
            // past its value before the request.
            var before = failures;
            play.Player.DemandingSave.SetShopSave();
            play.Until(() => failures > before);
        }
    }

    [Fact]
    public void TheStandInsAnswerWithoutAServer()
    {
        const string Ladders = """
            { "completed": [{ "ladder": { "ladder_id": "old", "phase": 5, "division": 1, "config": { "ladder_name": "canyon" } } }] }
            """;
        using var play = PlaySession.InMidGame();
        var profile = PlayerProfileManager.GetMock(play.Game, "somebody");
        Assert.Equal(("somebody", play.Player.Level), (profile.PublicUid, profile.Player.Level));
        Assert.Equal(Worn(play.Character.Equip), Worn(profile.Player.EquipInventories!));
        // Two empty lists would be equal too, so the comparison needs something worn.
        Assert.NotEmpty(Worn(play.Character.Equip));

        var mock = new MockLadderManager(play.Game.ServerLine, play.World, new(), _ => JSONUtil.ReadJsonUnwrap(Ladders));
        Answer(done => mock.GetCompletedLaddersRewards(done, null));
        Assert.Equal((LadderStateType.Complete, 1), (mock.GetLadderModelById("old")!.State.StateType, mock.NotificationController.Count));
        Answer(done => mock.UseLadder("old", done, null));
        Answer(done => mock.GetCompletedLaddersRewards(done, null));
        // The source still returns the same ladder, but once used it must not come back, and its
        // notice is gone as well.
        Assert.Equal((null, 0), (mock.GetLadderModelById("old"), mock.NotificationController.Count));
        play.ExpectError("Exception");
        // The success callback throws, and the request must then call the failure callback instead
        // of leaving the caller without an answer.
        Answer(done => mock.GetCompletedLaddersRewards(() => throw new InvalidOperationException(), done));

        static string[] Worn(Model.Items.IInventories equip) => [.. equip.GetAllStacks().Select(stack => stack.Id)];

        void Answer(Action<Action> request)
        {
            var isAnswered = false;
            request(() => isAnswered = true);
            play.Until(() => isAnswered);
        }
    }

    private sealed class Notice(string id) : IGameNotification
    {
        public string Id => id;

        public int Shows { get; private set; }

        public Action? Dismiss { get; private set; }

        /// <summary>
        /// The callback is kept and not called, so the notice counts as open until the test
        /// dismisses it.
        /// </summary>
        public void Show(GameManager manager, Action onComplete) => (Shows, Dismiss) = (Shows + 1, onComplete);
    }
}
