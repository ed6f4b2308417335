/*
 * Ties the scene objects of a clan building to its model. OnInitView finds the module slots and
 * posts below the owner and keys them by slot id; OnAttach looks them up there, so it finds
 * nothing unless OnInitView has run. After that, module events from the model keep the slots and
 * the use targets in step, and posts report changes of their defender through OnDefenceChanged.
 * OnDispose stops the sound, empties the slots and posts, and takes the spotlights out of the
 * sunlight system again.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>A building of a clan base, with its modules and the posts of its defenders. Only its own clan can use it.</summary>
public sealed class ClanBuildingController : BuildingController
{
    private const string UpgradeMarker = "@UpgradableFurnitureIcon";

    /// <summary>Seconds; a bonus lasts as long as anybody stays.</summary>
    private const float BonusDuration = 100_500;

    /// <summary>Such as what only matters to those who live here.</summary>
    [Authored] private List<SceneObject> _myClanBaseObjects = [];
    [Authored] private List<DefenceSpotlight> _defenceSpotlights = [];
    [Authored] private List<HideRoof> _roofControllers = [];

    /// <summary>The sound that it makes all the time; empty for none.</summary>
    [Authored] private string _audioViewId = "";

    /// <summary>
    /// By SlotId, filled in OnInitView and empty until then. The views exist for each authored
    /// place, whether or not the model has a module for it.
    /// </summary>
    private Dictionary<string, BuildingModuleSlotController> _moduleSlots = [];
    private Dictionary<string, DefenceSlotController> _defenceSlots = [];

    /// <summary>By slot: the modules and posts, which the player uses on their own.</summary>
    private readonly Dictionary<string, BuilderModuleAsLocationObjectInLocationGrid> _useTargets = [];
    /// <summary>
    /// Handed by reference to SetLoopSound, so that the call that starts the sound and the one that
    /// stops it share the same state.
    /// </summary>
    private bool _isPlayingSound;

    /// <summary>A defender has come, gone or fallen.</summary>
    public event Action<ClanBuildingController>? OnDefenceChanged;

    public override string ControllerTag => "clan_building";

    /// <summary>
    /// None when the building's model is of another kind; OnAttach and SetupPost then do nothing.
    /// </summary>
    public ClanBuildingModel? ClanBuilding => Model as ClanBuildingModel;

    /// <summary>What it does for all defenders, if that is a change of their stats.</summary>
    [NotAuthored]
    public GlobalDefenceBonusStatusEffect? GlobalDefenceBonusStatusEffect { get; private set; }

    /// <summary>
    /// Set even when the bonus isn't a change of stats; only GlobalDefenceBonusStatusEffect stays
    /// empty in that case.
    /// </summary>
    [NotAuthored]
    public BuildingGlobalDefenceBonusDescription? BuildingGlobalDefenceBonusDescription { get; private set; }

    public override bool CheckUse() => IsAttached && Location.IsMyClanBase;

    /// <summary>
    /// A fallen defender doesn't count, though its character may still be held by the post.
    /// </summary>
    public bool IsDefended() => _defenceSlots.Values.Any(static slot => slot.IsDefended());

    /// <summary>
    /// Reaches only the defenders who are alive at the time of the call. One who takes a post later
    /// gets nothing from it.
    /// </summary>
    public void ApplyGlobalDefenceBonus(GlobalDefenceBonusStatusEffect statusEffect)
    {
        foreach (var slot in _defenceSlots.Values)
            slot.ApplyGlobalDefenceBonus(statusEffect);
    }

    public void RemoveGlobalDefenceBonus(GlobalDefenceBonusStatusEffect statusEffect)
    {
        foreach (var slot in _defenceSlots.Values)
            slot.RemoveGlobalDefenceBonus(statusEffect);
    }

    /// <summary>
    /// Falls back to the position of the building itself when no post here has been set up with
    /// that slot.
    /// </summary>
    public Vector3 GetDefenceSlotPosition(DefenceSlot slot) =>
        (_defenceSlots.Values.FirstOrDefault(view => view.DefenceSlot == slot)?.Transform ?? Transform).Position;

    public override void ChangeMaterials(MaterialSet materialSet)
    {
        base.ChangeMaterials(materialSet);
        foreach (var slot in _moduleSlots.Values)
            slot.ChangeMaterials(materialSet);
    }

    /// <summary>
    /// Needs no model data: each slot takes the module that already stands below it in the
    /// template, and nothing is loaded.
    /// </summary>
    public override void Setup(BuildingModel building)
    {
        foreach (var slot in _moduleSlots.Values)
            slot.SetupDraft();
    }

    public override void RemoveLocationGridIntegration()
    {
        // Modules and posts have their own entries in the grid besides the building's, so they
        // have to be taken out one by one before the list is cleared.
        foreach (var target in _useTargets.Values)
            target.RemoveLocationGridIntegration();
        _useTargets.Clear();
        base.RemoveLocationGridIntegration();
    }

    protected override void OnInitView()
    {
        // Two slots with the same id below one building make ToDictionary throw.
        _moduleSlots = Owner.Down<BuildingModuleSlotController>(inactive: true).ToDictionary(static slot => slot.SlotId);
        _defenceSlots = Owner.Down<DefenceSlotController>(inactive: true).ToDictionary(static slot => slot.SlotId);
        // Posts start hidden, and SetupPost shows those that the model has. A post that was
        // authored but is missing from the model therefore stays out of sight.
        foreach (var slot in _defenceSlots.Values)
            slot.Owner.SetActive(false);
        foreach (var icon in Owner.Down<ClanBuildingIconController>(inactive: true))
            icon.Init(Manager, BattleController);
        foreach (var part in _myClanBaseObjects)
            part.SetActive(Location.IsMyClanBase);
        foreach (var roof in _roofControllers)
            Listen(roof, nameof(roof.RoofStateChanged), (bool isVisible) => BattleController.SunLightSystem.SetSpotLightsActive(isVisible));
        _defenceSpotlights.ForEach(BattleController.SunLightSystem.AddSpotLight);
    }

    protected override void OnAttach()
    {
        if (ClanBuilding is not { } building)
            return;

        // The slots are filled without a rebuild of the navigation mesh for each module; only
        // modules that come later through the ModuleAdded event can ask for one.
        foreach (var slotId in building.Modules.Keys)
            OnModuleAdded(building, slotId, updateNavMesh: false);
        foreach (var (slotId, slot) in building.DefenceSlots)
            SetupPost(slotId, slot);
        Owner.Down<DragboxSlotController>(inactive: true).FirstOrDefault()?.Setup(BattleController, building);
        FindGlobalBonus(building.Description.GlobalDefenceBonusId);
        Listen(building, nameof(building.ModuleAdded), OnModuleAdded);
        // The use target goes first, because it wraps the module's controller, which Dispose
        // destroys.
        Listen(building, nameof(building.ModuleRemoved), (ClanBuildingModel _, string slotId) =>
        {
            RemoveUseTarget(slotId);
            _moduleSlots.GetValueOrDefault(slotId)?.Dispose();
        });
        SetMarker();
        if (_audioViewId.Length > 0)
            SetLoopSound(_audioViewId, play: true, ref _isPlayingSound);
        // Without a clan battle controller the comparison gives false, so the lamps stay off.
        SwitchDefenceSpotlights(BattleController.ClanPvPController?.DefenceLighting.IsActive == true);
    }

    protected override void OnPositionUpdated()
    {
        // Defenders are characters of the location and are placed by their own model, so each
        // living one is put back on its spawn point after the building has moved.
        foreach (var slot in _defenceSlots.Values)
            slot.ResetPosition();
        foreach (var target in _useTargets.Values)
            target.UpdatePosition();
    }

    /// <summary>
    /// Only a building with a next tier gets the marker, and only on the player's own base.
    /// </summary>
    protected override string? GetMarkerKey() => Location.IsMyClanBase && ClanBuilding is { Description.NextTier: not null } ? UpgradeMarker : null;

    protected override void OnDispose()
    {
        if (_audioViewId.Length > 0)
            SetLoopSound(_audioViewId, play: false, ref _isPlayingSound);
        foreach (var slot in _moduleSlots.Values)
            slot.Dispose();
        foreach (var slot in _defenceSlots.Values)
            slot.Dispose();
        _defenceSpotlights.ForEach(BattleController.SunLightSystem.RemoveSpotlight);
    }

    internal void SwitchDefenceSpotlights(bool isOn) => _defenceSpotlights.ForEach(light => light.SetActive(isOn));

    private void SetupPost(string slotId, DefenceSlot slot)
    {
        // A slot of the model without a matching place in the scene is passed over.
        if (_defenceSlots.GetValueOrDefault(slotId) is not { } view || ClanBuilding is not { } building)
            return;

        view.Owner.SetActive(true);
        view.Setup(BattleController, building, slot);
        Listen(view, nameof(view.OnDefenceChanged), () => OnDefenceChanged?.Invoke(this));
        AddUseTarget(slotId, view);
    }

    private void OnModuleAdded(ClanBuildingModel building, string slotId, bool updateNavMesh)
    {
        if (_moduleSlots.GetValueOrDefault(slotId) is { } slot)
        {
            // An older target of this slot has to leave the grid before the slot is filled, since
            // AddUseTarget would overwrite the entry and lose the only reference to it here.
            RemoveUseTarget(slotId);
            slot.Setup(BattleController, building, building.Modules[slotId]);
            // No module is there if its prefab couldn't be loaded; the slot then stays without a
            // use target.
            if (slot.Module is { } view)
                AddUseTarget(slotId, view);
        }

        if (updateNavMesh)
            BattleController.UpdateNavMesh();
    }

    /// <summary>
    /// Modules and posts share this dictionary, so a slot id must be unique across both; with the
    /// same id the later one would replace the earlier.
    /// </summary>
    private void AddUseTarget(string slotId, IUseTargetController target) =>
        _useTargets[slotId] = new BuilderModuleAsLocationObjectInLocationGrid(BattleController, target);

    private void RemoveUseTarget(string slotId)
    {
        if (_useTargets.Remove(slotId, out var target))
            target.RemoveLocationGridIntegration();
    }

    /// <summary>
    /// An unknown id leaves both properties empty. The effect is only created here; applying it to
    /// the defenders is up to the caller of ApplyGlobalDefenceBonus.
    /// </summary>
    private void FindGlobalBonus(string bonusId)
    {
        BuildingGlobalDefenceBonusDescription = World.References.BuildingGlobalDefenceBonusDescriptions.GetValueOrDefault(bonusId);
        if (BuildingGlobalDefenceBonusDescription is not StatsBuildingGlobalDefenceBonusDescription bonus)
            return;

        GlobalDefenceBonusStatusEffect = StatusEffectFactory.Create(new StatusEffectSettings
        {
            TypeDescription = World.References.BuiltinStatusEffectTypes.DefenceBonus,
            Duration = BonusDuration,
            StatsBuildingGlobalDefenceBonusDescription = bonus,
        }, World) as GlobalDefenceBonusStatusEffect;
    }
}
