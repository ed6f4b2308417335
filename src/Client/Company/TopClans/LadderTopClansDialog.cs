using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>The best clans. Until the server has answered, they are those that it told of last.</summary>
[TypeKey<DialogController>("ladder_top_clans")]
public sealed class LadderTopClansDialog : ModalDialogController
{
    [Authored] private LadderTopClanRecordsScrollListAdapter _list;
    [Authored] private SceneObject _defaultRoot;
    [Authored] private SceneObject _noDataRoot;

    protected override void OnInit() => _list.Init(_manager);

    protected override void OnShow()
    {
        var (own, ladders) = (_manager.RunningPlayer.Clan, _manager.LadderManager);
        ListenWhileShown(own, nameof(own.OnStateChange), SetView);
        ListenWhileShown(ladders, nameof(ladders.OnLaddersUpdated), SetView);
        SetView();
        ladders.GetTopClans(null, null);
    }

    protected override void OnHide()
    {
    }

    private void SetView()
    {
        var model = _manager.LadderManager.TopClansLadderModel;
        var hasData = model is { Records.Count: > 0 };
        _defaultRoot.SetActive(hasData);
        _noDataRoot.SetActive(!hasData);
        if (hasData)
            _list.SetModel(model!);
    }
}
