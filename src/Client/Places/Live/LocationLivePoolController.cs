/*
 * Caches a view per pooled model and switches it on or off as the model's attachment changes. The
 * two warm-up stages are routines that make the views ahead of time and put away those whose
 * objects are detached. After that the pool's event leads to HandleLivePoolItemAttachmentChanged,
 * which gets the view from GetPooledView and passes it to the Move for its kind. A view that was
 * not warmed is made on the spot, with a warning. The three dictionaries are shared by all of
 * this, and Dispose empties them.
 */
using System.Collections;
using System.Diagnostics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Places;

/// <summary>Keeps one view for each object of the live pool, and moves it between the pool and the scene as the model says.</summary>
public sealed class LocationLivePoolController
{
    /// <summary>
    /// A null value is remembered as well: a model for which no view could be made is not tried
    /// again.
    /// </summary>
    private readonly Dictionary<CharacterModel, GameCharacterController?> _characters = [];
    private readonly Dictionary<ResourceObjectModel, LocationResourceController?> _resources = [];
    private readonly Dictionary<LootObjectModel, LocationChestController?> _loots = [];
    private readonly BattleController _battle;
    private readonly LocationLivePool _pool;

    public LocationLivePoolController(BattleController battle, LocationLivePool pool)
    {
        (_battle, _pool) = (battle, pool);
        // Heard from construction on, so an attachment that changes before or during the warm-up
        // is handled too.
        pool.OnLivePoolItemAttachmentChanged += HandleLivePoolItemAttachmentChanged;
    }

    private NewLocationController Location => _battle.LocationController;

    /// <summary>Makes the views of resource and loot objects.</summary>
    public IEnumerator PrePoolingProcessStage1()
    {
        var (total, resources, loots) = (Stopwatch.StartNew(), new Stopwatch(), new Stopwatch());
        // The lines below rely on the routine running the inner one to its end before it goes on.
        yield return WarmUp(item =>
        {
            if (item is ResourceObjectModel resource)
                Measure(resources, () => GetPooledView(resource, loading: true));
            else if (item is LootObjectModel loot)
                Measure(loots, () => GetPooledView(loot, loading: true));
        });
        // Objects that are already in the scene keep their views active.
        foreach (var view in Detached(_resources))
            view.SetSceneObjectActive(false);
        foreach (var view in Detached(_loots))
            view.SetSceneObjectActive(false);
        // Turned off after the views themselves have been put away; WarmUp turned it on.
        Location.EnableLivePoolTransformForWarming(false);
        GameLog.Info(
            $"PrePoolingProcess stage1 {total.ElapsedMilliseconds}\nresource objects[{_resources.Count}] {resources.ElapsedMilliseconds}\n"
            + $"loot objects[{_loots.Count}] {loots.ElapsedMilliseconds}\n");
    }

    /// <summary>Makes the views of characters.</summary>
    public IEnumerator PrePoolingProcessStage2()
    {
        var (total, characters) = (Stopwatch.StartNew(), new Stopwatch());
        yield return WarmUp(item =>
        {
            if (item is CharacterModel character)
                Measure(characters, () => GetPooledView(character, loading: true));
        });
        foreach (var view in Detached(_characters))
            Park(view);
        Location.EnableLivePoolTransformForWarming(false);
        GameLog.Info(
            $"PrePoolingProcess stage2 {total.ElapsedMilliseconds}\ncharacters[{_characters.Count}] {characters.ElapsedMilliseconds}\n");
    }

    /// <summary>
    /// The first call for a model makes the view and stores it, later ones return the same. The
    /// loading flag has no influence on the view and just tells Made whether to warn.
    /// </summary>
    public LocationResourceController? GetPooledView(ResourceObjectModel model, bool loading) =>
        _resources.TryGetValue(model, out var view)
            ? view
            : _resources[model] = Made(Location.CreateResourceObjectView(model), model, model.Description.Id, loading);

    public LocationChestController? GetPooledView(LootObjectModel model, bool loading) =>
        _loots.TryGetValue(model, out var view)
            ? view
            : _loots[model] = Made(Location.CreateLootObjectView(model), model, model.Description.Id, loading);

    public GameCharacterController? GetPooledView(CharacterModel model, bool loading) =>
        _characters.TryGetValue(model, out var view)
            ? view
            : _characters[model] = Made(_battle.AddCharacterView(model), model, model.AvatarId, loading);

    /// <summary>The views that are in the scene are left to it.</summary>
    public void Dispose()
    {
        // Without this the pool would go on calling a controller whose dictionaries are empty, and
        // it would make new views.
        _pool.OnLivePoolItemAttachmentChanged -= HandleLivePoolItemAttachmentChanged;
        Detached(_characters).ForEach(_battle.DisposeWithScene);
        Detached(_resources).ForEach(static view => view.Dispose());
        Detached(_loots).ForEach(static view => view.Dispose());
        _characters.Clear();
        _resources.Clear();
        _loots.Clear();
    }

    /// <summary>
    /// Drops the nulls and returns a new list, so callers can dispose or switch off views without
    /// walking the dictionary itself.
    /// </summary>
    private static List<TView> Detached<TModel, TView>(Dictionary<TModel, TView?> views) where TModel : LocationObjectModel
        where TView : class =>
        [.. views.Where(static pair => pair.Key.CheckLivePoolDetached()).Select(static pair => pair.Value).OfType<TView>()];

    /// <summary>
    /// Passes the view through unchanged. One made outside the warm-up is reported but still used.
    /// </summary>
    private static T Made<T>(T view, LocationObjectModel model, string descriptionId, bool loading)
    {
        if (!loading)
        {
            DevelopmentBuild.Warning(
                $"LivePool: Invalid pool preloading for live pool item {descriptionId} instance {model.InstanceId}. "
                + "After making stub, replace it to InvalidOperationException");
        }

        return view;
    }

    /// <summary>
    /// Shared by the second warm-up stage and by leaving the battle, so that a character is put
    /// away in the same state by both.
    /// </summary>
    private static void Park(GameCharacterController view)
    {
        view.Movement.SetCinematicMotionMode(false);
        view.SetGameObjectActive(false);
    }

    /// <summary>
    /// Start resumes without resetting, so the watch adds up the making of all views of a kind. The
    /// totals in the log also contain the frames waited in between.
    /// </summary>
    private static void Measure(Stopwatch watch, Action makeView)
    {
        watch.Start();
        makeView();
        watch.Stop();
    }

    private IEnumerator WarmUp(Action<LocationObjectModel?> makeView)
    {
        Location.EnableLivePoolTransformForWarming(true);
        // A copy, because the loop can pause for frames and the pool may change in the meantime.
        foreach (var item in _pool.GetAllPoolingItems().ToList())
        {
            if (Location.AcquireExecutionYield())
                yield return null;
            // The object may be null; the type tests of the callers then fail and nothing is made.
            makeView(item.LocationObject);
        }
        // The views start before they are put away.
        yield return null;
    }

    private void HandleLivePoolItemAttachmentChanged(LocationLivePoolItem item)
    {
        // Nothing happens for an item without an object, for one of another type, or for a model
        // whose view is null.
        switch (item.LocationObject)
        {
            case ResourceObjectModel model when GetPooledView(model, loading: false) is { } view:
                Move(view, item.Attached);
                break;
            case LootObjectModel model when GetPooledView(model, loading: false) is { } view:
                Move(view, item.Attached);
                break;
            case CharacterModel model when GetPooledView(model, loading: false) is { } view:
                Move(view, item.Attached);
                break;
        }
    }

    private void Move(LocationResourceController view, bool toBattle)
    {
        // What was gathered to the end stays where it is, to fall and to leave its stump.
        var stays = toBattle ? Location.CheckControllerRegisteredInLocation(view) : view.ResourceModel.Amount == 0;
        // On the way in, staying means that the view is still registered, so it is not placed a
        // second time. A resource that left with an amount of 0 was never removed here and comes
        // back by that path.
        if (!stays && toBattle)
            Location.PlaceResourceObjectViewToLocationController(view);
        else if (!stays)
            Location.RemoveResourceObjectView(view);
        // With 5 left on the way out, the view is removed and switched off; with 0 left it remains
        // registered and active, yet counts as pooled, with stayDeadCase set.
        view.SetSceneObjectActive(stays || toBattle);
        view.SetPooledInLivePool(!toBattle, stayDeadCase: stays);
        Location.UpdateControllerPosition(view);
    }

    private void Move(LocationChestController view, bool toBattle)
    {
        // No exception for what is used up, unlike resources: a chest view goes out of the
        // location and is switched off whenever its object is detached.
        if (toBattle)
            Location.PlaceLootObjectViewToLocationController(view);
        else
            Location.RemoveLootObjectView(view);
        view.SetSceneObjectActive(toBattle);
        view.SetPooledInLivePool(!toBattle);
    }

    private void Move(GameCharacterController view, bool toBattle)
    {
        if (toBattle)
        {
            // The object is switched on before its movement is put in order and it joins the
            // battle; the idle animation starts last, on a view that is active and in place.
            view.SetGameObjectActive(true);
            view.SetPooledInLivePool(false);
            view.Movement.FinishAnyUnmoveMotionMode();
            view.Movement.ForceSyncModelRotation();
            _battle.PlaceCharacterViewToBattle(view);
            view.Animation.StartIdle();
        }
        else
        {
            // The character leaves the battle and its death effect is stopped while the view is
            // still active; Park switches it off at the end.
            _battle.CharacterLeaveBattle(view.Model);
            view.SetPooledInLivePool(true);
            view.DeathEffectController.StopCoroutines();
            Park(view);
        }
    }
}
