using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>For developers: a text over something in the scene, seen from any distance.</summary>
public sealed class Debug3dHintController : ControllerBase
{
    /// <summary>Metres.</summary>
    private const float Height = 1;

    [Authored] private FollowUi _followUi;

    [Authored] public Text HintText { get; private set; }

    public void Init(BattleController battle, Transform target)
    {
        _followUi.Init(battle.Manager, battle.BattleUiController.Container.MainCamera);
        _followUi.EnableForceVisibility();
        _followUi.Follow(target, Height * Vector3.UnitY);
    }
}
