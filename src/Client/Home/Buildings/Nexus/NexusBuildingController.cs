/*
 * Ties what the nexus does for the home to the time it is attached. OnAttach sets up the teleport
 * target, the marker, the ground for building and the player's healing, and keeps a reference to
 * each; OnDispose uses these to take them back. Several may be null, since the nexus tree may
 * grant no allowance or healing, and the marker is taken only if an upgrade is possible.
 * UpdateConstructionMarker runs again whenever the collection changes, and after completed quests
 * if an upgrade was possible on attaching.
 */
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The heart of the home. While it stands it opens the ground for building, heals the player and takes teleports.</summary>
public sealed class NexusBuildingController : CollectionBuildingController
{
    [Authored] private TeleportTargetController _teleportTargetController;
    [Authored] private NexusLevelUpEffectsController _levelUpEffectsController;
    [Authored] private SceneObject? _presentMinimapIcon;
    [Authored] private NexusSpiritController? _spiritController;

    private BuilderModuleAsLocationObjectInLocationGrid? _teleportModule;
    private NexusConstructionMarker? _constructionMarker;
    private BuilderAllowanceObject? _builderAllowanceObject;
    private StatusEffect? _playerHealthRegenerationStatusEffect;

    public override string ControllerTag => "nexus";

    protected override bool CanPlayCompleteSound => false;

    public override void RemoveLocationGridIntegration()
    {
        // The teleport target is in the grid as a module of its own, so it has to be taken out
        // along with the building.
        _teleportModule?.RemoveLocationGridIntegration();
        base.RemoveLocationGridIntegration();
    }

    protected override void OnAttach()
    {
        base.OnAttach();
        var entrance = World.Player.NavigationMap.Description.NexusHomeEntrance;
        _teleportTargetController.Init(BattleController, entrance, Building.Description.Id);
        _teleportModule = new BuilderModuleAsLocationObjectInLocationGrid(BattleController, _teleportTargetController);
        _spiritController?.Init(BattleController.CameraSystemController.CameraTransform);
        if (Building.CanUpgrade())
        {
            _constructionMarker = BuildingHud.Take<NexusConstructionMarker>("@NexusConstructionMarker", this);
            Listen(World.QuestSystem, nameof(World.QuestSystem.OnQuestCompleted), (Quest _) => UpdateConstructionMarker());
        }

        // Runs without a marker too, to switch off the present on the minimap.
        UpdateConstructionMarker();
        OpenBuildArea();
        if (PlayBuildAnim)
            _levelUpEffectsController.PlayEffects(this);

        // The player's body is made after the buildings, and begins without effects.
        if (BattleController.Inited)
            ApplyRegeneration();
        else
            Listen(BattleController, nameof(BattleController.OnInited), ApplyRegeneration);
    }

    protected override void OnCollectionChanged(BuildingCollection collection)
    {
        base.OnCollectionChanged(collection);
        UpdateConstructionMarker();
    }

    protected override void OnPositionUpdated() => _teleportModule?.UpdatePosition();

    protected override void OnDispose()
    {
        // The effect sits on the player's character, not on the building, so it doesn't go away
        // with the nexus and has to be removed here.
        if (_playerHealthRegenerationStatusEffect is { } regeneration)
            World.Player.Character.StatusEffects.RemoveStatusEffect(regeneration);
        if (_builderAllowanceObject is { } area)
            Location.Builder.Grid.RemoveBuilderAllowanceObject(area);
        _constructionMarker?.Dispose();
        _levelUpEffectsController.StopEffects();
        _teleportTargetController.Dispose();
        _spiritController?.Dispose();
    }

    private void UpdateConstructionMarker()
    {
        // Depends on the tutorial's quests, which is why OnAttach listens for completed ones.
        _constructionMarker?.SetActive(!World.Tutorial.CheckTutorialHardQuest());
        // A full collection isn't enough: it must also be ready to be finalized. Without a marker
        // the present stays off in any case.
        _presentMinimapIcon?.SetActive(
            _constructionMarker is not null && Building.CanUpgrade()
            && Building.Collection is { CanBeFinalized: true } all && all.CheckComplete());
    }

    private void OpenBuildArea()
    {
        // Without an allowance the field stays null, and then there is no grid view to set up here
        // and no area to remove in OnDispose.
        if (World.NexusTree.BuilderAllowancePersist is { } allowance)
            _builderAllowanceObject = Location.Builder.Grid.AddBuilderAllowanceObject(Building, allowance);
        if (_builderAllowanceObject is not null)
            BuilderController.SetupGridView(_builderAllowanceObject);
    }

    private void ApplyRegeneration()
    {
        // Healing needs both a positive period and an effect type; if either is missing, the
        // player gets no effect.
        if (World.NexusTree.HealPersist is not { Period: > 0, StatusEffect: { } type } heal)
            return;
        var player = World.Player.Character;
        // The cast in Amount drops the fraction, so a heal value of 2.9 heals as 2, and one of 0.5
        // as 0.
        _playerHealthRegenerationStatusEffect = player.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = type,
            Character = player,
            Duration = -1,
            TickPeriod = heal.Period,
            Amount = (int)heal.Value,
        });
    }
}
