using System.Numerics;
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

    /// <summary>The foot that came down last. It is lifted, and leaves its print, when the next one comes down.</summary>
    internal Footfall? Standing { get; set; }

    /// <summary>Called by clips, with "left" or "right", and with "hind" before it for an animal's hind feet.</summary>
    public void OnFootstep(string foot)
    {
        if (Owner.Up<GameCharacterController>() is { CurrentMetronome: not null, Model.IsDead: false } footer
            && footer.ActiveSkeleton.GhostMesh is null)
            footer.BattleController.FootEffectsManager.Step(footer, this, isLeft: foot.EndsWith("left"), isHind: foot.StartsWith("hind"));
    }

    internal readonly record struct Footfall(Vector3 Place, Quaternion Rotation, WalkableSurfaceType Ground);
}
