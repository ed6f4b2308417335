using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>
/// Opens the leaves in front of whoever the player fights, talks with or looks for, as they open for the player. In a fight
/// they open so far that marked ground is seen, and all who fight the player show through what still hides them.
/// </summary>
public sealed class EnemySightController(BattleController battle) : IBattlePart
{
    /// <summary>Of the tunnel, compared with the player's.</summary>
    private const float Width = 2.5f;

    /// <summary>Seconds in which it opens and closes.</summary>
    private const float OpeningTime = 0.3f;

    /// <summary>Metres within which somebody who is looked for can be in the picture.</summary>
    private const float SightRange = 20;

    /// <summary>Metres. Whoever speaks from further away is on the wireless.</summary>
    private const float Earshot = 6;

    /// <summary>Metres from the ground to the middle of a body.</summary>
    private const float UsualHeight = 0.8f;

    /// <summary>Metres. Whoever is that far from the one before is somebody else, for whom leaves open anew.</summary>
    private const float Jump = 1.5f;

    private static readonly PropertyId EnemyPosition = "_LeavesSeeThroughEnemyPosition";

    private Vector3 _watched;
    private float _width;

    /// <summary>Whoever the player fights, talks with or looks for.</summary>
    public Transform? Watched { get; private set; }

    public void OnFrame()
    {
        var talk = battle.BattleUiController.Container.ConversationController;
        var enemy = talk.IsActive ? IsWithin(Earshot, talk.CurrentTarget) ? talk.CurrentTarget : null
            : battle.PlayerController.TargetDetection.EnemyTarget is { Model.States.Agro.Activated: true } target ? target
            : null;
        Watched = enemy?.Transform ?? (talk.IsActive ? null : FindWanted());
        var middle = Watched?.Position + new Vector3(0, enemy?.Model.AvatarDescription.Height / 2 ?? UsualHeight, 0);
        var opens = middle is { } place && (_width == 0 || Vector3.Distance(place, _watched) < Jump);
        if (opens)
            _watched = middle!.Value;
        var step = Width * battle.Stage.Time.Delta / OpeningTime;
        _width = Math.Clamp(_width + (opens ? step : -step), 0, Width);
        battle.Stage.Rendering.Globals.Set(EnemyPosition, new Vector4(_watched, _width));
        if (battle.PlayerCharacter.Get<LeavesSeeThroughController>() is { } leaves)
            leaves.Widening = Math.Clamp(leaves.Widening + (battle.Player.IsCombatState() ? 1 : -1) * battle.Stage.Time.Delta / OpeningTime, 0, 1);
        if (!talk.IsActive)
            ShowFoes();
    }

    private void ShowFoes()
    {
        var foes = battle.CameraSystemController.Foes;
        for (var i = 0; i < foes.Count; i++)
        {
            if (foes[i] is var foe && foe.Alive() && !foe.Model.IsDead)
                battle.Manager.XRayPass.Foes.AddRange(foe.ActiveSkeleton.AllRenderers);
        }
    }

    private Transform? FindWanted()
    {
        if (battle.BattleUiController.Container.NpcFollowPointer.Target is { } guide)
            return guide;
        var followed = battle.PlayerController.PinnedTaskBehaviour?.Followed ?? [];
        for (var i = 0; i < followed.Count; i++)
        {
            if (followed[i] is GameCharacterController one && IsWithin(SightRange, one))
                return one.Transform;
        }

        // What an enemy has dropped lies where it fell, be it below a tree.
        return battle.PlayerController.TargetDetection.UseTarget is LocationResourceController find && PlayerTargetDetection.IsLoot(find)
            ? find.Transform
            : null;
    }

    private bool IsWithin(float range, GameCharacterController? one) =>
        one.Alive() && Vector3.Distance(one.Transform.Position, battle.PlayerCharacter.Transform.Position) < range;

    public void Dispose() => battle.Stage.Rendering.Globals.Remove(EnemyPosition);
}
