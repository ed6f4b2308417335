using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>What follows one living attacker: an arrow at the edge of the screen and, once it has stolen, a sack over its head.</summary>
internal sealed class InvaderMarks
{
    private readonly GameCharacterController _body;
    private readonly Action _onDeath;
    private readonly InvaderPointer? _pointer;

    private InvaderStealMarker? _stealMarker;

    public InvaderMarks(GameCharacterController body, Action onDeath)
    {
        (_body, _onDeath) = (body, onDeath);
        body.Model.OnDeath += onDeath;
        // Over the HUD's panels, which would cover it near the rim.
        _pointer = body.Stage.Assets.Load<InvaderPointer>("@InvasionMarkerDirection")?.Copy(Ui.MainUiController.Owner);
        _pointer?.Follow(body.Transform, Ui.MainCamera);
    }

    private BattleUiContainer Ui => _body.BattleController.BattleUiController.Container;

    public void ShowStealMarker()
    {
        if (_stealMarker is not null)
            return;

        _stealMarker = _body.GameManager.CacheManager.TakeByPath<InvaderStealMarker>("@InvasionMarkerSteal", Ui.HudCanvas.Owner);
        _stealMarker?.SetupFollowUi(_body.GameManager, Ui.MainCamera, _body.Transform, _body.Model.Height);
    }

    public void Dispose()
    {
        _body.Model.OnDeath -= _onDeath;
        _pointer?.Owner.Destroy();
        _stealMarker?.Dispose();
    }
}
