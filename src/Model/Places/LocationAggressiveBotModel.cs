using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>Sends hostile creatures at the player from time to time, out of a budget that grows back.</summary>
public sealed class LocationAggressiveBotModel(
    LocationAggressiveBotDescription description, LocationGeneratedData generated, LocationModel location, World world)
{
    private const float MinSpawnDistance = 10;
    private const float MaxSpawnDistance = 15;

    private readonly LocationAggresiveBotData _data = generated.AggressiveBot ??= new LocationAggresiveBotData();

    public LocationAggressiveBotDescription Description { get; } = description;

    public int Budget => _data.Budget;

    /// <summary>Grows the budget by the whole periods that have passed, and tells whether a bot may spawn.</summary>
    public bool ActualizeBudget()
    {
        var period = Description.BudgetGrowPeriod;
        if (period > 0 && _data.Budget < Description.MaxBudget)
        {
            var periods = (int)((world.TsNow.Now - _data.Ts) / period);
            if (periods > 0)
            {
                _data.Ts += periods * period;
                _data.Budget = Math.Min(_data.Budget + periods, Description.MaxBudget);
            }
        }

        return _data.Budget > 0;
    }

    public void SpawnAggressiveBot()
    {
        var player = world.Player.Character;
        if (!location.Roads.TryGetRandomPoint(player.Position, MinSpawnDistance, MaxSpawnDistance, true, out var point))
        {
            DevelopmentBuild.Error($"AggressiveBot: failed to find roads points at location '{location.Id}'");
            point = RandomEscapePointOfInterest.Generate(location, player, world);
        }

        if (CreateCharacterModel(Description.AvatarContainer, point) is not null)
            _data.Budget--;
    }

    public CharacterModel? CreateCharacterModel(AvatarContainerDescription container, Vector3 position)
    {
        var character = location.CreateCharacter(new CharacterSettingsProvider
        {
            World = world,
            Location = location,
            AvatarContainer = container,
            InitialPositionEnabled = true,
            Position = position,
            Rotation = 0,
            RandomizeFluctsByPetRandom = true,
            ApproveEmptySpawn = true,
            SpawnParameters = new SpawnParameters { UseLivePoolTemplateObject = true },
        });
        character?.SetAggressiveBotMark(true);
        // One from the pool is as old as the pool, and might have expired already.
        character?.TsCreate = world.TsNow.Now;
        return character;
    }
}
