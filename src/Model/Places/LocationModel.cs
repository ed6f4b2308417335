/*
 * Builds a location from its saved record and gives access to its parts. The constructor settles
 * the seed, the generation conditions and the noise first, and only then makes the collections of
 * characters, loot, resources and buildings, which receive this model and their own piece of the
 * record. The worker planner, the live population and the aggressive bot are made only under their
 * conditions and are null otherwise. Seed, noise, triggers and the reset timer are read straight
 * from the record, so a change to it shows at once.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>
/// One loaded location and the root of all that lives in it. Its layout is never saved: the record keeps the seed and the
/// objects that have a state, and the generator runs again whenever the location is brought into use.
/// </summary>
public sealed partial class LocationModel : Entity
{
    /// <summary>A saved noise shift shorter than this has not been drawn yet.</summary>
    private const float ZeroLengthSquared = 9.99999944e-11f;

    private readonly World _world;
    private readonly LocationGeneratedData _data;
    private AvatarContainerRandomizer? _avatarContainerRandomizer;

    public LocationModel(string id, string globalMapLocationId, LocationData data, World world)
        : base(id)
    {
        _world = world;
        _data = data.LocationGeneratedData ?? throw new ArgumentException($"Location {id} has no generated data", nameof(data));
        GlobalMapLocationId = globalMapLocationId;
        // The version comes from the record, so a saved location stays with the description of
        // that version even when its history holds others.
        Description = world.References.LocationsHistories[id].Locations[_data.Version];
        // Settled once, here: a later change in the assault doesn't reach a model that already
        // exists. For a location that is no clan base the assault isn't asked.
        IsEnemyClanBase = Description.IsClanBase && world.References.ClanPvPDescription.Assault.IsEnemyClanBase(globalMapLocationId);

        // Zero stands for a seed not drawn yet. The new one goes into the record before the
        // generator is set up, so a later load of that record starts from the same number.
        if (_data.Seed == 0)
            _data.Seed = GenerateSeed();
        // The generator gets a variant derived from the seed, while the Seed property returns the
        // saved number itself.
        GenConditions.SetSeed(LocationDescription.GetGenerationSeedVariant(_data.Seed));
        GenConditions.SetRequirements(_data.CachedRequirementsForGeneration);
        GenConditions.SetLocationConstProperties(Description.ConstProperties);
        SetupDifficulty(populate: false);
        // The description is handed this half-built model: Description and the seed are set, but
        // Weather and the parts made after it are still null, so noise amounts can't depend on
        // them.
        DrawMissingNoise();

        Weather = new LocationWeather(this, world);
        Roads = new LocationRoads(world);
        CursedNexus = new CursedNexusModel(world);
        Landmarks = new LocationLandmarks(_data, this, world);
        Characters = new LocationCharacters(_data.Characters, this, world);
        LootObjects = new LocationLootObjects(_data.LootObjects, this, world);
        ResourceObjects = new LocationResourceObjects(_data.ResourceObjects, this, world);
        Buildings = new LocationBuildings(data.Builder.Buildings, this, world);
        BuilderWriter = new BuilderModel(globalMapLocationId, data.Builder, this, world);
        // Home is told by the id on the global map, not by the location's own id.
        if (globalMapLocationId == world.GlobalMapMovement.HomeLocationId)
            MasterMind = new MasterMindV2LocationIntegrationObject(this, world);
        DragboxObjects = new LocationDragboxObjects(_data.DragBoxes, world);
        TargetTriggers = new LocationTargetTriggersModel(_data.TargetTriggers);
        GlobalState = new SessionState(id, _data.GlobalState, false);
        // Live stays null both without a live description and with one whose ExperimentalEnabled
        // is off, so callers have to test for it.
        if (Description.Live is { ExperimentalEnabled: true } live)
            Live = new LocationLive(live, _data, this, world);
        if (Description.AggressiveBot is { } bot)
            AggressiveBot = new LocationAggressiveBotModel(bot, _data, this, world);
        Drop = new LocationDrop(this, world);
    }

    public LocationDescription Description { get; }

    public References References => _world.References;

    public string GlobalMapLocationId { get; }

    public bool IsEnemyClanBase { get; }

    public bool IsMyClanBase => Description.IsClanBase && !IsEnemyClanBase;

    public bool IsBuilderEnabled => Description.BuilderEnabled && !IsEnemyClanBase;

    public string CustomBuilderTag => Description.CustomBuilderTag;

    public bool IsCustomBuilder => CustomBuilderTag.Length > 0;

    public LocationWeather Weather { get; }

    public LocationRoads Roads { get; }

    public CursedNexusModel CursedNexus { get; }

    public LocationLandmarks Landmarks { get; }

    public LocationCharacters Characters { get; }

    public LocationLootObjects LootObjects { get; }

    public LocationResourceObjects ResourceObjects { get; }

    public LocationBuildings Buildings { get; }

    /// <summary>
    /// The same object as BuilderWriter, seen through the narrower interface.
    /// </summary>
    public IBuilderModel Builder => BuilderWriter;

    public BuilderModel BuilderWriter { get; }

    /// <summary>The planner of the workers; only home has one.</summary>
    public MasterMindV2LocationIntegrationObject? MasterMind { get; }

    public LocationDragboxObjects DragboxObjects { get; }

    public LocationTargetTriggersModel TargetTriggers { get; }

    /// <summary>The variables that the behaviours of the location share.</summary>
    public SessionState GlobalState { get; }

    public LocationLive? Live { get; }

    public LocationAggressiveBotModel? AggressiveBot { get; }

    public LocationDrop Drop { get; }

    public int Version => _data.Version;

    public int Seed => _data.Seed;

    public Vector3 NoiseShiftA => _data.NoiseShiftA.GetVector3();

    public Vector3 NoiseShiftB => _data.NoiseShiftB.GetVector3();

    public Vector3 NoiseShiftC => _data.NoiseShiftC.GetVector3();

    public float NoiseScaleA => _data.NoiseScaleA;

    public float NoiseScaleB => _data.NoiseScaleB;

    public float NoiseScaleC => _data.NoiseScaleC;

    /// <summary>When the location was generated; loading it again doesn't count.</summary>
    public double LastUpdate => _data.LastUpdateTs;

    public string? AnalyticsInstanceId => _data.InstanceId;

    public void UpdateAnalyticsInstanceId() => _data.InstanceId = _world.WorldObjectSystem.GenerateInstanceId();

    /// <summary>
    /// A trigger that was never set reads as false, just like one set to false.
    /// </summary>
    public bool CheckTrigger(string name) => _data.Triggers.GetValueOrDefault(name);

    /// <summary>
    /// The value enters the record at once. The save flag only decides whether a save is requested
    /// now; with false the change waits for a save that comes for another reason.
    /// </summary>
    public void SetTrigger(string name, bool value, bool save)
    {
        _data.Triggers[name] = value;
        if (save)
            _world.Player.DemandingSave.SetLogicSave();
    }

    /// <summary>The seconds until the location is due to be generated anew, negative once it is; false if it never is.</summary>
    public bool TryGetSerializableResetTimer(out double seconds)
    {
        var cooldown = Description.SerializableResetCooldown;
        // With a last update at 1000 and a cooldown of 600, a clock of 1500 gives 100 seconds left
        // and one of 1700 gives -100. A cooldown of 0 means that no reset is planned.
        seconds = cooldown == 0 ? 0 : _data.LastUpdateTs - _world.TsNow.Now + cooldown;
        return cooldown != 0;
    }

    /// <summary>
    /// The returned bool has to be tested as well, because a location that is never reset also
    /// reports 0 seconds, which would pass as due.
    /// </summary>
    public bool CheckSerializableReset() => TryGetSerializableResetTimer(out var seconds) && seconds <= 0;

    /// <summary>
    /// The table is read from the location's side: its own relation is looked up first, then the
    /// character's within that result.
    /// </summary>
    public BehaviourRelationsDescription.RuleInfo GetRelationTo(CharacterModel character) =>
        References.BehaviourRelations.RelationTableLookup[Description.BehaviourRelation][character.BehaviourRelation];

    public AvatarContainerVariantDescription? QueryAvatarContainerVariant(
        AvatarContainerDescription container, ref List<AvatarContainerVariantDescription>? parents)
    {
        // Made at the first query and then kept for the life of the location.
        _avatarContainerRandomizer ??= new AvatarContainerRandomizer(_world);
        // The environment is built anew for each query, so the variant is chosen by the player's
        // level at that moment.
        return _avatarContainerRandomizer.QuerySingleVariant(container, new AvatarContainerEnvironment(GenConditions, _world.Player.Level), ref parents);
    }

    public ResourceContainerVariantDescription? QueryResourceContainerVariant(ResourceContainerDescription container) =>
        container.EvaluateSingleVariant(new ResourceContainerEnvironment(_world.Player.Level));

    /// <summary>The values are saved, so that the terrain of a kept location never changes.</summary>
    private void DrawMissingNoise()
    {
        // The limit applies to the squared length, so a shift shorter than about 0.00001 counts as
        // missing. A saved (0, 0, 0) is drawn here, while (3, 0, 0) has a squared length of 9 and
        // is kept.
        if (NoiseShiftA.LengthSquared() < ZeroLengthSquared)
            _data.NoiseShiftA = Description.GenerateNoiseShiftA(this, _world).GetVector3Data();
        if (NoiseShiftB.LengthSquared() < ZeroLengthSquared)
            _data.NoiseShiftB = Description.GenerateNoiseShiftB(this, _world).GetVector3Data();
        if (NoiseShiftC.LengthSquared() < ZeroLengthSquared)
            _data.NoiseShiftC = Description.GenerateNoiseShiftC(this, _world).GetVector3Data();
        // For a scale exactly 0 means not drawn, so any other saved value, even a tiny or negative
        // one, is kept.
        if (_data.NoiseScaleA == 0)
            _data.NoiseScaleA = Description.GenerateNoiseScaleA(this, _world);
        if (_data.NoiseScaleB == 0)
            _data.NoiseScaleB = Description.GenerateNoiseScaleB(this, _world);
        if (_data.NoiseScaleC == 0)
            _data.NoiseScaleC = Description.GenerateNoiseScaleC(this, _world);
    }
}
