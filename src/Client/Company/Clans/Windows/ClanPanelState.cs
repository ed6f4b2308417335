using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

public enum ClanPanelType
{
    Search,
    MyClan,
    CustomizeClan,
}

/// <summary>A panel behind the tabs. While it waits for the server, all its parts do.</summary>
public abstract class ClanPanelState : AbstractState<ClanPanelType>
{
    private List<IAsyncView> _asyncViews = [];

    /// <summary>Set before it is initialised.</summary>
    [NotAuthored]
    public ClanTabsController TabsController { get; set; } = null!;

    protected IClanManager Clans => Manager.ClanManager;

    protected override void OnInit() => _asyncViews = Owner.Down<IAsyncView>(inactive: true);

    protected override void OnShow()
    {
        SetContentLoading(false);
        ListenWhileShown(Clans, nameof(Clans.OnAuth), OnAuthHandler);
    }

    protected override void OnHide() => EndListeningWhileShown();

    /// <summary>What the server knows about the player's clan has come anew.</summary>
    protected virtual void OnAuthHandler()
    {
    }

    protected virtual void SetContentLoading(bool isLoading) => _asyncViews.ForEach(view => view.SetContentLoading(isLoading));

    /// <summary>For answers that may come after the player has gone on to another panel.</summary>
    protected Action WhileActive(Action action) => () =>
    {
        if (IsStateActive)
            action();
    };

    /// <summary>Waits for the server, and says so if that goes wrong.</summary>
    /// <param name="request">What is asked, with what to do when it has worked, and when not.</param>
    /// <param name="onSuccess">Is called only while the panel is still shown.</param>
    protected void Ask(Action<Action, Action> request, Action onSuccess)
    {
        SetContentLoading(true);
        request(
            WhileActive(() =>
            {
                SetContentLoading(false);
                onSuccess();
            }),
            WhileActive(() =>
            {
                SetContentLoading(false);
                Manager.ShowClanError();
            }));
    }
}
