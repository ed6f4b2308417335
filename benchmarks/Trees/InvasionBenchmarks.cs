using System.Numerics;
using BenchmarkDotNet.Attributes;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Playing;

namespace Murvel.Benchmarks.Trees;

/// <summary>
/// A base with 20 workers under an invasion of 20. A frame without drawing may take a quarter of a thirtieth of a second: 8.3 ms. One
/// tick of all trees may take 15 ms.
/// </summary>
[MemoryDiagnoser]
public class InvasionBenchmarks
{
    private const int Count = 20;

    private PlaySession _play = null!;

    [GlobalSetup]
    public void Start()
    {
        _play = PlaySession.AtHome(test =>
        {
            test.PopulateBusyHome();
            test.PopulatePoweredMill();
            test.Place("mur_building_house_earth_5");
            test.Employ("lizard_1", "mur_building_idle_wood_2");
            test.Employ("lizard_1", "mur_building_idle_wood_1");
            foreach (var cell in test.Home.Buildings.Get<WarehouseBuildingModel>().SelectMany(store => store.WarehouseInventory.Cells))
                cell.StoreStack(cell.StackDescription.CreateStack(test.World, 20));
        }).InTheOpen();
        _play.Character.Immune.SetImmuneBehavior(true);

        var invaders = _play.Invade();
        while (invaders.Count < Count)
            invaders.Add(Reinforce());

        // They stand around the player and fight him, which is the dearest thing they do.
        foreach (var (index, invader) in invaders.Index())
            invader.SetPosition(_play.Character.Position + new Vector3(index % 5 - 2, 0, 2 + index / 5));
        _play.Pass(3);
        var workers = _play.Player.Pets.PetWorkers.WorkersList.Count;
        var fighters = _play.Battle.Characters.Keys.Count(character => character is { IsPlayer: false, States.Agro.Activated: true });
        Console.WriteLine($"// {workers} workers, {fighters} fighting");
    }

    [GlobalCleanup]
    public void Stop() => _play.Dispose();

    [Benchmark]
    public void Frame() => _play.Frames();

    [Benchmark]
    public void TickOfAllTrees()
    {
        foreach (var character in _play.Battle.Characters.Values)
            character.BehaviorTrees?.ForceTick(0.2);
    }

    /// <summary>No band of the game is that large.</summary>
    private CharacterModel Reinforce()
    {
        var (invasion, home) = (_play.Player.Invasion, _play.Battle.Location);
        var member = invasion.GetCurrentDifficulty().Attackers[0];
        var invader = home.CreateCharacter(new CharacterSettingsProvider
        {
            World = _play.World, Location = home, AvatarContainer = member.AvatarContainer, Position = _play.Character.Position,
            InitialPositionEnabled = true, RandomizeFluctsByPetRandom = true, IsInvasionAttacker = true,
        })!;
        invasion.RegisterAttacker(invader, member.MaxStealStacks);
        return invader;
    }
}
