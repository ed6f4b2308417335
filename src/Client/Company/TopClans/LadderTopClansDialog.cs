/*
 * Shows the ladder manager's top clans, or a separate root when it has no records, and chooses
 * between them on each showing and whenever the player's own clan reports a change of state.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>The best clans, as the server last told of them.</summary>
[TypeKey<DialogController>("ladder_top_clans")]
public sealed class LadderTopClansDialog : ModalDialogController
{
    [Authored] private LadderTopClanRecordsScrollListAdapter _list;
    [Authored] private SceneObject _defaultRoot;
    [Authored] private SceneObject _noDataRoot;

    protected override void OnInit() => _list.Init(_manager);

    protected override void OnShow()
    {
        var own = _manager.RunningPlayer.Clan;
        ListenWhileShown(own, nameof(own.OnStateChange), SetView);
        SetView();
    }

    protected override void OnHide()
    {
    }

    private void SetView()
    {
        // A null model fails the pattern just as an empty list does, so both lead to the no-data
        // root and the list isn't given a new model.
        var model = _manager.LadderManager.TopClansLadderModel;
        var hasData = model is { Records.Count: > 0 };
        _defaultRoot.SetActive(hasData);
        _noDataRoot.SetActive(!hasData);
        if (hasData)
            _list.SetModel(model!);
    }
}
