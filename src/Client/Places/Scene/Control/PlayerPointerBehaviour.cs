using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>The mouse in the world: a click on an enemy strikes it, one on anything that can be used goes there and uses it, one on bare ground walks there.</summary>
public sealed class PlayerPointerBehaviour : PlayerBehaviour
{
    /// <summary>Metres around the player in which the mouse finds something; about what the screen shows.</summary>
    private const float Range = 20;

    /// <summary>Shares of the screen's height: how near to an enemy a click means it, and how far from its foot something can still be hit.</summary>
    private const float EnemyReach = 0.07f, TallestThing = 0.8f;

    /// <summary>Metres over which a thing can be used by whoever stands as near to it as the way leads.</summary>
    private const float EntryReach = 1.5f;

    /// <summary>Metres by which small things are easier to hit.</summary>
    private const float Margin = 0.1f;

    /// <summary>Metres from an enemy in which a click is a blow that missed it, and no wish to go nearer.</summary>
    private const float NearMiss = 3;

    /// <summary>Stands beside an exit, within so many metres.</summary>
    private const string Signpost = "prop_signpost";
    private const float SignpostRange = 10;

    /// <summary>Seconds for which a mouse at rest still points at something.</summary>
    private const double RestTime = 2;

    /// <summary>Seconds for which the button is down until it leads the player, whatever is under the mouse.</summary>
    private const double HoldTime = 0.35;

    private readonly List<IUseTargetController> _things = [];
    private readonly List<GameCharacterController> _characters = [];
    private readonly List<Renderer> _renderers = [];
    private Vector2 _position;
    private double _movedAt = double.NegativeInfinity;
    private GameCharacterController? _struck;
    private bool _isHeld;

    /// <summary>What the button went down on. It is used when the button comes up.</summary>
    private IUseTargetController? _pressed;
    private double _pressedAt;

    /// <summary>The player follows the mouse while its button is held.</summary>
    private bool _isLeading;

    public PlayerPointerBehaviour(BattleController battle) : base(battle)
    {
        Listen(Manager.TouchController, nameof(TouchController.OnTouchDown), Press);
        Listen(Manager.TouchController, nameof(TouchController.OnTouchUp), Release);
    }

    private PlayerTargetDetection Targets => Battle.PlayerController.TargetDetection;

    private PlayerUseBehaviors Uses => Battle.PlayerController.UseBehaviors;

    private MainUiContainer Hud => Battle.BattleUiController.Container.MainUiController.Container;

    private Camera Camera => Battle.BattleUiController.Container.MainCamera;

    private bool IsListening => Battle is { IsPlaying: true, BattleUiController: { IsInteractible: true, State: BattleUiState.Default } };

    public override void Update(double dt)
    {
        var (position, now) = (Battle.Stage.Input.MousePosition, Battle.Stage.Time.RealNow);
        if (position != _position)
            (_position, _movedAt) = (position, now);
        if (_pressed is not null && !_isLeading && now > _pressedAt + HoldTime)
            StartLeading(position);
        if (_isLeading && !Owner.Command.IsActive)
            Lead(position);
        if (!_isHeld && _struck is not null && (!IsListening || !_struck.Alive() || !_struck.CheckEnemyAttack() || PlayerModel.Movement.Direction is not null))
            StopStriking();
        // On the way to what was clicked, other things pass under the mouse.
        if (Owner.Command.IsCurrentOwner(Uses.CommandLock))
        {
            // Nor does anything open in place of the window that the player has opened since.
            if (Manager.DialogsManager.HasDialogs)
                Owner.Command.Stop();
            return;
        }

        Targets.Pointed = IsListening && now < _movedAt + RestTime && !Battle.Stage.AnyPointerOver() ? FindThing(position) : null;
    }

    /// <summary>One click is enough for a fight. It lasts until the enemy is beaten or the player does something else.</summary>
    public void StopStriking()
    {
        if (_struck is not null)
            Hud.AttackController.OnPointerUp(new PointerEvent());
        _struck = null;
    }

    private void Press(TouchGesture click)
    {
        // The second click on a window's close button isn't meant for what stands behind it.
        if (!IsListening || Manager.DialogsManager.SinceClosed < PressHabit.Pause || Manager.TouchController.IsFingerOverUIElement(click.FingerId))
            return;
        var thing = FindThing(click.Position);
        var enemy = IsEnemy(thing) ? (GameCharacterController?)thing : thing is null || Player.IsCombatState() ? FindEnemy(click.Position) : null;
        // A blow that has missed ends no fight.
        if (_struck is not null && thing is null && enemy is null && IsMiss(FindGround(click.Position)))
            return;
        StopStriking();
        _isHeld = true;
        if (enemy is not null)
        {
            Targets.Pick(enemy);
            if (Hud.AttackController is not { Enabled: true, Owner.ActiveInTree: true })
                return;
            _struck = enemy;
            Hud.AttackController.Strike(enemy);
        }
        else if (click.FingerId != Touch.MouseId)
            Use(thing);
        else if (thing is not null)
            (_pressed, _pressedAt) = (thing, Battle.Stage.Time.RealNow);
        else
            StartLeading(click.Position);
    }

    private void Use(IUseTargetController? thing)
    {
        if (thing?.IsPresent() != true || !thing.CheckUse() || !IsListening || Hud.UseController is not { Enabled: true, Owner.ActiveInTree: true })
            return;
        Hud.AutoUseController.SetButtonActive(false);
        // Nobody walks to a closed exit to hear why it is closed.
        if (thing is LocationRouteDecorController exit && exit.IsClosed())
            Uses.UseLocationRouteBehavior.UseDirectly(exit, notify: true);
        else
        {
            Uses.UseFromAfar(thing);
            if (IsCutOff(thing))
                Notify("ui_notify_no_way".ToLocalized(), BattleUiNotifyHudType.Warning, limited: true);
        }

        Targets.Pointed = thing;
    }

    /// <summary>Something stands around it, and the player would only walk up to that.</summary>
    private bool IsCutOff(IUseTargetController thing)
    {
        if (thing.EntryPointContainer is not { } entry)
            return false;
        var place = entry.GetInteractionPoint(PlayerModel.Position);
        return !Manager.PathfindingManager.TryGetPointOnNavMesh(PlayerModel.Position, place, out var end) && !end.IsInRangeXZ(place, EntryReach);
    }

    private void StartLeading(Vector2 pointer)
    {
        if (!IsListening || Uses.IsResting || PlayerModel.Actions.Peek() is not { Unbroken: false, BlockUi: false })
            return;
        Hud.AutoUseController.SetButtonActive(false);
        Owner.Command.Stop();
        Battle.BattleUiController.ResetAutoMode();
        _isLeading = true;
        Lead(pointer);
    }

    private void Lead(Vector2 pointer)
    {
        var goal = FindGround(pointer);
        if (!Player.IsCombatState() || !IsMiss(goal))
            Battle.BattleUiController.Container.DpadController.WalkTo(goal);
    }

    private Vector3 FindGround(Vector2 pointer) =>
        Manager.PathfindingManager.SnapOnNavMesh(Battle.LocationController.GroundUnder(Camera.ScreenRay(pointer), PlayerModel.Position.Y));

    private bool IsMiss(Vector3 goal)
    {
        _characters.Clear();
        Battle.LocationGrid.QueryCharacters(goal, NearMiss, _characters);
        foreach (var character in _characters)
        {
            var enemy = character.Model.Position;
            if (IsEnemy(character) && Vector3.Distance(goal, enemy) < Vector3.Distance(PlayerModel.Position, enemy))
                return true;
        }

        return false;
    }

    private void Release(TouchGesture click)
    {
        // Whoever only takes their time for a click, or gets few pictures a second, still means what they point at.
        if (!_isLeading || FindThing(click.Position) == _pressed)
            Use(_pressed);
        _pressed = null;
        _isHeld = _isLeading = false;
    }

    /// <summary>A chest or the like stands before an enemy, who shows through only in a fight.</summary>
    private bool IsHidden(GameCharacterController enemy)
    {
        if (enemy.Model.States.Agro.Activated)
            return false;
        var middle = enemy.Transform.Position + new Vector3(0, enemy.Model.AvatarDescription.Height / 2, 0);
        var sight = new Ray(middle, Vector3.Normalize(Camera.Transform.Position - middle));
        return _things.Exists(thing => thing is BehaviourObjectController or LocationChestController
            && thing.CheckUse() && float.IsFinite(MeasureHit((Component)thing, sight)));
    }

    private static bool IsEnemy(IUseTargetController? thing) =>
        thing is GameCharacterController { Model: { IsPlayer: false, IsPet: false } } character && character.CheckEnemyAttack() && !character.CheckUse();

    /// <summary>Whoever moves about is hard to hit.</summary>
    private GameCharacterController? FindEnemy(Vector2 pointer)
    {
        _characters.Clear();
        Battle.LocationGrid.QueryCharacters(PlayerModel.Position, PlayerTargetDetection.FightRange, _characters);
        var (best, reach) = ((GameCharacterController?)null, EnemyReach * Battle.Stage.Screen.Height);
        foreach (var character in _characters)
        {
            var middle = character.Transform.Position + new Vector3(0, character.Model.AvatarDescription.Height / 2, 0);
            var range = Vector2.Distance(Camera.WorldToScreen(middle).AsVector2(), pointer);
            if (range < reach && IsEnemy(character) && !IsHidden(character))
                (best, reach) = (character, range);
        }

        return best;
    }

    /// <summary>Who is under the pointer, or else the smallest thing there: a chest before a house is meant, not the house.</summary>
    private IUseTargetController? FindThing(Vector2 pointer)
    {
        Targets.Collect(Range, _things);
        var (ray, reach) = (Camera.ScreenRay(pointer), TallestThing * Battle.Stage.Screen.Height);
        var (best, smallest) = ((IUseTargetController?)null, float.PositiveInfinity);
        foreach (var thing in _things)
        {
            // Nobody means a tree in the middle of a fight.
            if ((Player.IsCombatState() && thing is LocationResourceController && !PlayerTargetDetection.IsLoot(thing))
                || Vector2.Distance(Camera.WorldToScreen(thing.GetOrigin().Position).AsVector2(), pointer) > reach
                || !(thing.CheckUse() || IsEnemy(thing)) || (PlayerModel.States.Dragbox.Activated && thing is not IDragboxSlotHandler))
                continue;
            var size = MeasureHit((Component)thing, ray);
            if (size < smallest && !(IsEnemy(thing) && IsHidden((GameCharacterController)thing)))
                (best, smallest) = (thing, size);
        }

        // Of two buildings, the one that is seen there.
        if (best is BuildingController meant && !PlayerModel.States.Dragbox.Activated)
        {
            best = _things.OfType<BuildingController>().Where(static building => building.CheckUse())
                .Select(building => (Building: building, Distance: MeasureSight(building, ray, mayBeOpen: building != meant)))
                .Where(static seen => float.IsFinite(seen.Distance)).OrderBy(static seen => seen.Distance).FirstOrDefault().Building ?? meant;
        }

        return best ?? FindSignedExit(pointer, ray);
    }

    /// <summary>Metres to where the building is seen under the pointer; infinite if it isn't.</summary>
    /// <param name="mayBeOpen">It isn't seen either if it opens for a player who stands behind it.</param>
    private float MeasureSight(BuildingController building, Ray ray, bool mayBeOpen)
    {
        if (!float.IsFinite(MeasureHit(building, ray)))
            return float.PositiveInfinity;
        var toPlayer = PlayerModel.Position + Vector3.UnitY - ray.Origin;
        var parts = _renderers.OfType<MeshRenderer>().ToList();
        return mayBeOpen && parts.Exists(part => SightLines.Measure(part, ray.Origin, toPlayer) < 1) ? float.PositiveInfinity
            : parts.Select(part => SightLines.Measure(part, ray.Origin, ray.Direction)).DefaultIfEmpty(float.PositiveInfinity).Min();
    }

    /// <summary>An exit is also meant by the sign over it and by the signpost beside it.</summary>
    private LocationRouteDecorController? FindSignedExit(Vector2 pointer, Ray ray)
    {
        foreach (var thing in _things)
        {
            if (thing is LocationRouteDecorController exit && exit.CheckUse() && (exit.HasSignAt(pointer) || HasSignpostAt(exit, ray)))
                return exit;
        }

        return null;
    }

    private bool HasSignpostAt(LocationRouteDecorController exit, Ray ray) => Battle.LocationController.ControllersOfType<LocationDecorController>()
        .Any(decor => decor.UseTargetId == Signpost && decor.Transform.Position.IsInRangeXZ(exit.Transform.Position, SignpostRange)
            && float.IsFinite(MeasureHit(decor, ray)));

    /// <summary>
    /// The thing's size in metres, 0 for somebody, infinite if the ray misses each of its parts. An exit counts as huge: whatever bars it stands
    /// right before it, and may be larger.
    /// </summary>
    private float MeasureHit(Component thing, Ray ray)
    {
        // A waystone's place to use has no shape of its own.
        var shown = thing is TeleportTargetController && thing.Owner.Up<BuildingController>() is { } building && !building.CheckUse() ? building : thing;
        return MeasureHit(thing, shown.Owner, ray);
    }

    private float MeasureHit(Component thing, SceneObject shown, Ray ray)
    {
        _renderers.Clear();
        shown.Down(_renderers);
        var (box, isHit) = (default(Bounds), false);
        foreach (var renderer in _renderers)
        {
            if (renderer is not (MeshRenderer or SkinnedRenderer))
                continue;
            isHit |= IsHit(renderer.LocalBounds, renderer.Transform, ray);
            box = box.With(renderer.Bounds);
        }

        return !isHit ? float.PositiveInfinity
            : thing is GameCharacterController ? 0
            : thing is LocationRouteDecorController ? float.MaxValue
            : box.Size.Length();
    }

    /// <param name="box">In the measure of <paramref name="place"/>.</param>
    private static bool IsHit(Bounds box, Transform place, Ray ray)
    {
        var inside = place.World.Inverse();
        return box.Grown(Margin).Meets(new Ray(inside.Point(ray.Origin), inside.Direction(ray.Direction)));
    }
}
