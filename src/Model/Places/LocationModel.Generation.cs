using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Places;

public sealed partial class LocationModel
{
    private bool _placeToWorldScheduled;
    private bool _livePoolOnlyBuilt;

    public GenConditionValues GenConditions { get; } = new();

    /// <summary>The fixed content; null until the location is first brought into use.</summary>
    public LocationGenContext? GenContext { get; set; }

    /// <summary>What the live population may spawn.</summary>
    public LocationGenContext? GenContextPlacers { get; set; }

    public LocationDifficultyDescription? CurrentDifficulty { get; private set; }

    public IReadOnlyDictionary<string, bool> CachedRequirementsForGeneration => _data.CachedRequirementsForGeneration;

    private bool HasPlacers => Live is { Description.UseLivePoolOnly: false };

    /// <summary>Generates the content of a new location.</summary>
    public void Init()
    {
        if (!Description.IsNewFormat)
            throw new NotSupportedException($"Location {Id} has no generation tree");

        SetupDifficulty(populate: true);
        SetupWeather();
        var result = (GenContext = GenerateFixedContent()).Result;
        CreateGeneratedObjects(result);
        InitLayout(result);
        _data.LastUpdateTs = _world.TsNow.Now;
        UpdateAnalyticsInstanceId();
    }

    /// <summary>Brings a kept location into use: the layout is made again from the seed, the objects are those that were saved.</summary>
    public void NewGenerationLoad()
    {
        SetupDifficulty(populate: false);
        SetupWeather();
        ActualizeLiveLocationRequirements();
        GenContext ??= GenerateFixedContent();
        InitLayout(GenContext.Result);
        if (!_placeToWorldScheduled)
            return;

        _placeToWorldScheduled = false;
        PlaceToWorld();
    }

    /// <summary>Links the objects to the live population; before the first generation, it is put off until then.</summary>
    public void PlaceToWorld()
    {
        if (GenContext is null)
        {
            _placeToWorldScheduled = true;
            return;
        }

        Landmarks.PlaceToWorld(this);
        Characters.PlaceToWorld(this);
        ResourceObjects.PlaceToWorld(this);
        LootObjects.PlaceToWorld(this);

        // Last, so that every saved object has claimed its slot before the pool makes the missing ones.
        Live?.PlaceToWorld();
    }

    /// <summary>The description's seed, or one whose layout the player hasn't seen here lately.</summary>
    public int GenerateSeed()
    {
        if (Description.Seed != LocationDescription.NoSeed)
            return Description.Seed;

        var visited = _world.Player.VisitedLocations;
        while (true)
        {
            var seed = _world.Randoms.EngineRange(1, int.MaxValue);
            var variant = LocationDescription.GetGenerationSeedVariant(seed);
            if (visited.ContainsGeneratedSeed(GlobalMapLocationId, variant))
                continue;

            visited.AddLocationGeneratedSeed(GlobalMapLocationId, variant);
            return seed;
        }
    }

    public void ChangeSeed(int seed)
    {
        _data.Seed = seed;
        GenConditions.SetSeed(LocationDescription.GetGenerationSeedVariant(seed));
    }

    public void SetLocationDifficulty(LocationDifficultyDescription? difficulty)
    {
        if (difficulty == CurrentDifficulty)
            return;

        CurrentDifficulty = difficulty;
        GenConditions.SetDifficultyConstProperties(difficulty?.ConstProperties);
    }

    /// <param name="populate">Whether a new difficulty period may begin now.</param>
    public void SetupDifficulty(bool populate)
    {
        if (!Description.HasDifficulties)
            return;

        if (populate)
            _world.LocationDifficulties.PopulatePeriod();
        SetLocationDifficulty(_world.LocationDifficulties.GetCurrentLocationDifficulty(Description));
    }

    public void SetupWeather()
    {
        Weather.UpdateCurrentWeather();
        ProcessWeatherUpdated(Weather.CurrentWeather);
    }

    public void ProcessWeatherUpdated(WeatherDescription weather) => GenConditions.SetWeatherConstProperties(weather.ConstProperties);

    /// <summary>A live location follows today's requirements; any other keeps those of the day it was made.</summary>
    public bool ActualizeLiveLocationRequirements()
    {
        if (HasPlacers)
            RecalculateRequirements();
        return HasPlacers;
    }

    public void RecalculateRequirements()
    {
        Description.CheckPreloadRequirements(_world, _data.CachedRequirementsForGeneration);
        GenConditions.SetRequirements(_data.CachedRequirementsForGeneration);
    }

    public bool CheckGenContext(string requirementId) => GenConditions.Check(requirementId, true);

    /// <summary>
    /// The seed is saved, so one whose layout fails would bar the player from here for good: the next one is taken instead.
    /// </summary>
    private LocationGenContext GenerateFixedContent()
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                return Generate(placers: false, withoutPlacers: HasPlacers);
            }
            catch (LocationGenerationException) when (tries < LocationDescription.MaxGenerationVariants)
            {
                ChangeSeed(Math.Abs(GenConditions.Seed) + 1);
            }
        }
    }

    private LocationGenContext Generate(bool placers, bool withoutPlacers)
    {
        var conditions = new GenConditionValues(GenConditions);
        conditions.SetGeneratePlacers(placers, withoutPlacers);
        var context = Description.Generate(conditions, References);
        context.CleanAfterGeneration();
        return context;
    }

    private void CreateGeneratedObjects(LocationGenResult result)
    {
        foreach (var item in result.ItemsList)
        {
            switch (item.GenItem.ItemType)
            {
                case ItemType.Resource or ItemType.Loot or ItemType.Avatar:
                    CreateLocationObject(new LocationObjectSettingsProvider { World = _world, Location = this, ItemGenResult = item });
                    break;
                case ItemType.DragBox:
                    DragboxObjects.CreateDragboxObject(
                        References.DragboxObjects[item.GenItem.ItemId], item.Postion, Euler.ToAngles(item.Rotation));
                    break;
            }
        }
    }

    /// <summary>Sets up all that follows from the layout, in a new location and in a kept one alike.</summary>
    private void InitLayout(LocationGenResult result)
    {
        InitBuildings(result);
        InitPointSets(result);
        if (Live is null || GenContextPlacers is not null)
            return;

        if (HasPlacers)
        {
            GenContextPlacers = Generate(placers: true, withoutPlacers: false);
            Live.SetLocationGenerationResult(GenContextPlacers.Result);
        }
        else if (!_livePoolOnlyBuilt)
        {
            _livePoolOnlyBuilt = true;
            Live.InitUsePoolOnly();
        }
    }

    private void InitBuildings(LocationGenResult result)
    {
        var context = new BuilderInitializationContext();
        foreach (var item in result.ItemsList)
        {
            if (item.GenItem is BuildingGenItem { ItemType: ItemType.Building } building)
            {
                context.Buildings.Add(new BuildingInitializationWrapper(
                    building.ItemId, building.GenReferenceTag, building.AlignToGrid, item.Postion, item.Rotation, building.IsBroken,
                    building.Params));
            }
        }

        new BuilderModelInitializer(this, _world).Init(context);
    }
}
