using System.Collections;
using System.Globalization;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <content>A charge that leaves a moment to run.</content>
public abstract partial class BuildingController
{
    /// <summary>Metres from the middle, within which the blast knocks the player over.</summary>
    private const float BlastReach = 8;

    /// <summary>Seconds.</summary>
    private const float TimeOnTheGround = 2;

    /// <summary>Of the player's whole health. It leaves at least as much.</summary>
    private const float BlastDamage = 0.25f;

    private Routine? _fuse;

    public bool HasBurningFuse => _fuse is { IsDone: false };

    /// <summary>The blast makes way for the next tier. It goes out, and changes nothing, if the player leaves before it has burnt down.</summary>
    /// <param name="seconds">Whole ones are counted over the charge.</param>
    public void LightFuse(int seconds)
    {
        if (!HasBurningFuse)
            _fuse = Run(Burn(seconds));
    }

    private IEnumerator Burn(int seconds)
    {
        BattleController.BattleUiController.ShowHudNotify("fuse_lit".ToLocalized(), BattleUiNotifyHudType.Warning);
        BattleController.FxManager.Spawn(new FxSpawnArgs { PrefabPath = "fx/fuse", Position = Origin.Position, LifeTimeOverride = seconds });
        var mark = BattleController.Manager.CacheManager.TakeByPath<CircleAreaFieldController>(CircleAreaFieldController.Address, null);
        mark?.Init(BattleController.Manager, selfDestructible: true, Origin.Position, Vector3.Zero, seconds, BlastReach, angle: 360);
        mark?.IsWorthLeaving = true;
        for (var left = seconds; left > 0; left--)
        {
            ShowNotify(left.ToString(CultureInfo.InvariantCulture), NotifyHudType.Bad);
            if (left == 1)
                BattleController.CameraSystemController.ShowSight(Origin.Position);
            yield return Wait.Seconds(1);
        }

        var (player, middle) = (World.Player.Character, Origin.Position);
        var console = Manager.WorldManager.GetBuilderConsole(Location);
        if (new CollectionSupply(console, Building, module: null, World).Complete())
            console.UpgradeBuilding(Building, allowPayFromInbox: false, skipConstructionTime: false);
        if (player.Position.IsInRangeXZ(middle, BlastReach))
        {
            var health = player.Stats.Health;
            var damage = Math.Min(BlastDamage * health.Maximum, health.Amount - BlastDamage * health.Maximum);
            if (damage >= 1)
                player.HitOverTime(new HitParams { Damage = (int)damage }, null);
            player.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
            {
                TypeDescription = World.References.BuiltinStatusEffectTypes.Knockdown, Duration = TimeOnTheGround,
            });
        }
    }
}
