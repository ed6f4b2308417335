/*
 * Shows one ladder through a state machine whose states match the ladder's phases. Init has to
 * come first, because the other members read the manager it stores. Show leaves the running state,
 * hands the model to the states and enters the one that suits the ladder's phase. If the ladder
 * requires a clan and the player is in none, the way to the clan dialog appears instead and no
 * state is entered.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>One ladder: its header and rewards beside the list that suits its phase.</summary>
public sealed class LadderView : ControllerBase
{
    private readonly UiFsm<LadderStateType> _fsm = new();

    [Authored] private LadderViewState[] _states;
    [Authored] private SceneObject _content;
    [Authored] private SceneObject _goToClanRoot;
    [Authored] private Button _goToClanButton;

    private GameManager _manager = null!;

    [Authored] public LadderHeaderPanelController HeaderPanel { get; private set; }
    [Authored] public LadderFooterPanelController FooterPanel { get; private set; }
    [Authored] public LadderHistoryPanelController HistoryPanel { get; private set; }

    private ClanHudDescription Clans => _manager.RunningWorld.References.ClanSystemDescription.HudDescription;

    /// <summary>
    /// Checked anew at each read, against the player and world that are running at that moment.
    /// </summary>
    private bool AreClansOpen => _manager.RunningWorld.References.Requirements[Clans.GlobalMapButtonInteractRequirement].Requirement
        .Check(_manager.RunningPlayer, _manager.RunningWorld);

    public void Init(GameManager manager)
    {
        _manager = manager;
        FooterPanel.Init(manager);
        HistoryPanel.Init();
        Listen(_goToClanButton, nameof(Button.Clicked), () => manager.DialogsManager.ShowFullscreenDialog(new ClanDialogContext()));
        _fsm.Init(manager);
        foreach (var state in _states)
        {
            state.Root.SetActive(false);
            // Gives the state a way to the header, footer and history panels, which are public
            // here.
            state.Container = this;
            _fsm.AddState(state);
        }
    }

    public void Dispose() => _fsm.Dispose();

    public void Show(LadderModel model)
    {
        // Comes before the clan check: the early return below would otherwise leave the previous
        // ladder's state active.
        _fsm.Hide();
        _content.SetActive(false);
        var lacksClan = IsRequiredClan(model);
        _goToClanRoot.SetActive(lacksClan);
        _goToClanButton.SetBlocked(AreClansOpen ? null : Clans.InteractRestrictedTerm.ToLocalized());
        if (lacksClan)
            return;

        // The model is set before ChangeState, so the state that is entered already finds this
        // ladder and not the one before.
        foreach (var state in _states)
            state.Model = model;
        var shown = LadderViewState.GetViewStateFromLadderModelState(model.State.StateType);
        _content.SetActive(true);
        _fsm.ChangeState(shown);
    }

    public void Hide() => _fsm.Hide();

    private bool IsRequiredClan(LadderModel model) =>
        model.ViewDescription.RequirePlayerInClan && _manager.RunningPlayer.Clan.State != PlayerClanState.InClan;
}
