/*
 * Goes through the windows of purchases, adverts, orders, offers, sign-in and updates in one run
 * of the game. TryAll presses a button of ServicesPanel, lets See wait for the result, and closes
 * the dialogs before the next service. See notes a name only after its condition holds, so the
 * list that the test compares also shows the order. The waits for buttons and results have no
 * limit, so a window that does not come stops the run at that step.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Ui;
using Murvel.Tools.Panels;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Tests.Playing;

/// <summary>What a developer can do with the services of others; this needs a screen, be it a virtual one.</summary>
[Collection("window")]
public sealed class ServicesPanelTests
{
    private static readonly string? Pictures = Environment.GetEnvironmentVariable("MURVEL_PICTURES");

    /// <summary>
    /// One object serves both the game and the panel, so what the panel does reaches the services
    /// that the game itself uses.
    /// </summary>
    private readonly DeveloperServices _services = new();
    private readonly List<string> _seen = [];
    /// <summary>
    /// Set at the start of TryAll and kept in a field because Photograph has to hide the panel.
    /// </summary>
    private RuntimeCheatsHost _host = null!;

    [Fact]
    public void EachServiceHasItsWindows()
    {
        using var developerGame = new DeveloperGame { Services = _services, HasOtherProgress = true };
        developerGame.Play(game => TryAll(game));

        Assert.Equal(["purchase", "advert", "offerwall", "web order", "personal offer", "two progresses", "update"], _seen);
    }

    private IEnumerator TryAll(GameManager game)
    {
        var panel = new ServicesPanel(game, _services);
        var host = _host = RuntimeCheatsHost.Create(game.Stage, [panel], panel);
        yield return game.UntilPlaying();

        // The amount before the purchase. With 50 donuts at first, the wait below ends at 350 or
        // more.
        var donuts = game.Player!.Donut.Amount;
        yield return Press(host.Owner, "buy donuts");
        yield return See(game, "purchase", () => game.DialogsManager.Get<ShopV2SinglePackDialog>() is { IsShow: true });
        yield return Pay(game);
        while (game.Player!.Donut.Amount < donuts + 300)
            yield return null;
        yield return Close(game);

        yield return Press(host.Owner, "watch one");
        yield return Wait.RealSeconds(1);
        yield return Pay(game);
        yield return See(game, "advert", () => FindAdvert(game) is not null);
        yield return Wait.RealSeconds(6);
        // Read again after the wait and just before the advert is closed, so that the change
        // waited for below comes after the closing and not from the purchase.
        donuts = game.Player!.Donut.Amount;
        yield return Press(FindAdvert(game)!, "Close");
        while (game.Player!.Donut.Amount == donuts)
            yield return null;
        yield return Close(game);

        // Counted before the press, because the inbox may already hold something; only a further
        // item shows that the offerwall has delivered.
        var deliveries = game.Player!.ShopInbox.Items.Count;
        yield return Press(host.Owner, "offerwall");
        yield return Wait.RealSeconds(1);
        yield return Pay(game);
        yield return See(game, "offerwall", () => game.Player!.ShopInbox.Items.Count > deliveries);
        yield return Close(game);

        yield return Press(host.Owner, "order on the web site");
        yield return See(game, "web order", () => game.Player!.ShopV2Model.WebShop.ItemsCount > 0);
        yield return Close(game);

        game.AnalyticsManager.SendBuildingUpgrade("mur_construction_workshop_universalworkbench_2", 2);
        yield return Press(host.Owner, "personal offer");
        yield return See(game, "personal offer", () => game.DialogsManager.Get<ShopV2OfferPackDialog>() is { IsShow: true });
        yield return Close(game);

        yield return Press(host.Owner, "sign in");
        yield return Wait.RealSeconds(1);
        // The sign-in windows are worked by the names of their objects, as they lie outside the
        // panel. The pause before each press gives the window time to settle.
        yield return PressNamed(game, "connectButton");
        yield return Wait.RealSeconds(1);
        yield return PressNamed(game, "confirmButton");
        yield return See(game, "two progresses", () => game.DialogsManager.Get<RestoreProgressDialog>() is { IsShow: true });
        yield return Close(game);

        yield return Press(host.Owner, "update has arrived");
        yield return See(game, "update", () => game.DialogsManager.Get<UpdateGameDialogController>() is { IsShow: true });
        // The last step, with no CloseApp after it: confirming the update has to end the game,
        // since Play does not return before that.
        yield return PressNamed(game, "confirmButton");
    }

    /// <summary>
    /// Null while no advert is on the stage. The search starts at the roots because the advert is
    /// not part of the panel.
    /// </summary>
    private static SceneObject? FindAdvert(GameManager game) => FindAll<TestAdvert>(game).FirstOrDefault()?.Owner;

    /// <summary>
    /// Waits for the condition, lets the window stand for a second and only then notes the name, so
    /// a picture shows it fully open.
    /// </summary>
    private IEnumerator See(GameManager game, string name, Func<bool> condition)
    {
        while (!condition())
            yield return null;
        yield return Wait.RealSeconds(1);
        _seen.Add(name);
        if (Pictures is not null)
            yield return Photograph(game, $"services {name}.png");
    }

    /// <summary>The panel would cover half of the window.</summary>
    private IEnumerator Photograph(GameManager game, string name)
    {
        // The panel is hidden until a frame has ended before the picture is asked for, and it
        // comes back only two frame ends later, so that it stays out of the frames in between.
        _host.Owner.SetActive(false);
        yield return Wait.FrameEnd;
        (game.Stage.Display as GameWindow)!.TakeScreenshot(Path.Combine(Pictures!, name));
        yield return Wait.FrameEnd;
        yield return Wait.FrameEnd;
        _host.Owner.SetActive(true);
    }

    private static IEnumerator Close(GameManager game)
    {
        // The first pause leaves what was just shown time to finish, the second lets the dialogs
        // go before the next step looks for its own.
        yield return Wait.RealSeconds(1);
        game.DialogsManager.CloseAllDialogs();
        yield return Wait.RealSeconds(1);
    }

    /// <summary>
    /// Waits until a button with exactly this text exists under the root and submits it once. The
    /// label may sit on any object beneath the button.
    /// </summary>
    private static IEnumerator Press(SceneObject root, string text)
    {
        Button? button;
        while ((button = root.Down<Button>().Find(button => button.Owner.Down<Text>().Exists(label => label.Value == text))) is null)
            yield return null;
        button.OnSubmit();
    }

    private static IEnumerator Pay(GameManager game)
    {
        ShopV2PayButtonController? button;
        // Pay buttons of hidden windows may exist as well, so only one that is active in the tree
        // is taken.
        while ((button = FindAll<ShopV2PayButtonController>(game).FirstOrDefault(static button => button.Owner.ActiveInTree)) is null)
            yield return null;
        button.Owner.Get<Button>()!.OnSubmit();
    }

    /// <summary>
    /// Takes the last active button of that name in the order of the roots, because names such as
    /// "confirmButton" are used by more than one window.
    /// </summary>
    private static IEnumerator PressNamed(GameManager game, string name)
    {
        Button? button;
        while ((button = FindAll<Button>(game).LastOrDefault(button => button.Owner.Name == name && button.Owner.ActiveInTree)) is null)
            yield return null;
        button.OnSubmit();
    }

    /// <summary>
    /// Lazy, so each call searches the stage as it is at that moment, and a search for the first
    /// hit stops there.
    /// </summary>
    private static IEnumerable<T> FindAll<T>(GameManager game)
        where T : class => game.Stage.Objects.Roots.SelectMany(static root => root.Down<T>());
}
