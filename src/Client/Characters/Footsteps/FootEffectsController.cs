using Murvel.Client.Core;

namespace Murvel.Client.Characters;

/// <summary>Beside an animator: hears the steps that the gait clips mark, and passes them on to the scene.</summary>
public sealed class FootEffectsController : ControllerBase
{
    public float FootPrintScale { get; set; } = 1;

    /// <summary>The address of the print's template; empty for none.</summary>
    public string FootPrintPrefab { get; set; } = "";

    public bool PlaySound { get; set; } = true;

    public bool PlayFx { get; set; } = true;

    /// <summary>Called by clips, with "left" or "right".</summary>
    public void OnFootstep(string side)
    {
        if (Owner.Up<GameCharacterController>() is { CurrentMetronome: not null, Model.IsDead: false } footer
            && footer.ActiveSkeleton.GhostMesh is null)
            footer.BattleController.FootEffectsManager.Step(footer, this, isLeft: side == "left");
    }
}
