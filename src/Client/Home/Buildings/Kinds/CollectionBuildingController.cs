/*
 * Shows how far a site has come with the materials brought to it, and marks the moment when it is
 * completed. Setup, OnInitView and OnAttach each end in UpdateView, which switches the parts of
 * the template. Once attached, the controller listens to the collection: a change redraws the
 * parts and updates the nav mesh, and completion plays the sound and effects. ShowCollected is
 * static and takes its collection and objects as arguments, so it needs no controller.
 */
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A site to which the player brings materials, and which shows what has been brought.</summary>
public class CollectionBuildingController : BuildingController
{
    [Authored] private FxSpawner? _onCompletedFx;

    public override string? ControllerTag => "collection";

    public bool IsCompleted => Model?.Collection is { IsCompleted: true };

    protected virtual bool CanPlayCompleteSound => true;

    /// <summary>Shows the object of each item that is all there; of a completed collection, all objects.</summary>
    public static void ShowCollected(BuildingCollection? collection, SceneObject[] objects)
    {
        // Sets a start state for the whole array first: with no collection or an unfinished one
        // everything is hidden, with a completed one everything is shown.
        foreach (var thing in objects)
            thing.SetActive(collection is { IsCompleted: true });
        // Goes on just for an unfinished collection; null and completed ones are settled by the
        // loop above.
        if (collection is not { IsCompleted: false })
            return;
        // With nothing left to bring of one item and 5 of another, the first item's object appears
        // and the second's stays hidden. An index past the end of the array, or an item that the
        // collection does not ask for, is skipped.
        foreach (var (stackId, index) in collection.Description.View.CollectionObjectMapping)
        {
            if (index < objects.Length && collection.Description.Collections.ContainsKey(stackId))
                objects[index].SetActive(collection.GetStackRequiredAmount(stackId) == 0);
        }
    }

    public override void Setup(BuildingModel building) => UpdateView(building.Collection);

    protected override void OnInitView() => UpdateView(null);

    protected override void OnAttach()
    {
        var collection = Building.Collection;
        Listen(collection, nameof(collection.Changed), OnCollectionChanged);
        Listen(collection, nameof(collection.Completed), (BuildingCollection _) => OnCollectionIsCompleted());
        UpdateView(collection);
    }

    protected virtual void OnCollectionChanged(BuildingCollection collection)
    {
        UpdateView(collection);
        BattleController.UpdateNavMesh();
    }

    protected virtual void OnCollectionIsCompleted()
    {
        if (CanPlayCompleteSound)
            Manager.SoundManager.PlaySound(BuilderController.BuildingCompleteSoundId);
        // The controller's own effect takes the place of the template's repair effects; they are
        // not played together.
        foreach (var effect in _onCompletedFx is { } own ? [own] : Container.FxRepair)
            effect.Spawn();
        // Reads as "not a clan building, and without a next tier": a building that can still rise
        // a tier sends nothing here.
        if (Building is not ClanBuildingModel and { Description.NextTier: null })
            Manager.AnalyticsManager.SendBuilding(Building.Description.Id);
    }

    private void UpdateView(BuildingCollection? collection)
    {
        if (Container is not CollectionBuildingContainer parts)
            return;
        ShowCollected(collection, parts.CollectionObjects);
        parts.NonInteractiveMesh?.SetActive(collection is { IsCompleted: true });
        parts.ObjectForHiding?.SetActive(collection is not { IsCompleted: true });
    }
}
