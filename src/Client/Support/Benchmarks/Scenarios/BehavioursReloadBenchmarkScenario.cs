/*
 * Times how long a character's behaviour trees take to be ready, by creating the same avatar at
 * the player's position again and again. Run leaves the location, sets up the tree pool once, then
 * in each iteration creates a character, asks AreTreesLoaded once a frame, records the elapsed
 * time and removes the character. PreparePool has to come before the first character, since it
 * decides how many instances of each tree the pool is told to hold.
 */
using System.Collections;
using System.Diagnostics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

[TypeKey<BenchmarkScenario>("behaviours_reload")]
public sealed class BehavioursReloadBenchmarkScenario(BehavioursReloadBenchmarkScenarioDescription description) : BenchmarkScenario(description)
{
    protected override IEnumerator Run()
    {
        yield return Context.LeaveLocation();
        var (battle, references) = (Context.Battle!, Context.Manager.References!);
        if (references.Behaviours[description.BehaviourId] is not BehaviorDesignerBehaviourDescription behaviour)
            throw new InvalidDataException($"The behaviour {description.BehaviourId} has no trees");

        PreparePool(behaviour.TreeIds);
        var count = Math.Max(1, description.Count);
        // A count of 0 still gives one iteration. With a count of 5 and a start of 3, indexes 3
        // and 4 run, shown as Reload 4 and Reload 5.
        for (var i = description.StartFromIteration; i < count; i++)
        {
            Begin($"Reload {i + 1}", i, count);
            // Started before the character is created, so that its creation counts too.
            var time = Stopwatch.StartNew();
            var character = battle.Location.CreateCharacter(new CharacterSettingsProvider
            {
                World = battle.World,
                Location = battle.Location,
                Position = battle.Player.Character.Position,
                AvatarDescription = references.Avatars[description.AvatarId],
                CustomBehaviour = behaviour,
            })!;
            while (!AreTreesLoaded(battle, character))
                yield return null;

            RecordStep("Behaviour loaded", time.Elapsed, $"{i + 1}");
            battle.Location.RemoveLocationObject(character);
            yield return null;
        }
    }

    private void PreparePool(List<string> treeIds)
    {
        var library = Context.Manager.BehaviorDesignerManager.GetLibraryForTest();
        // Distinct is needed because ToDictionary throws when a key comes twice.
        library.SetPoolParameters(
            treeIds.Distinct().ToDictionary(static id => id, _ => description.DontUsePool ? 0 : 1), treeIds.Distinct().ToDictionary(static id => id, static _ => 0), capacity: 0);
        if (!description.LoadExpectationsImmediately)
            return;

        library.SetRuntimeMode(false);
        // Doesn't yield, so the whole loading ends within this frame, before any character is
        // timed.
        while (library.HasLoadingTasks)
            library.UpdateLoading();
        library.SetRuntimeMode(true);
    }

    private bool AreTreesLoaded(BattleController battle, CharacterModel character)
    {
        // The controller or its trees may not be there yet; that counts as not loaded, and Run
        // asks again in the next frame.
        if (!battle.TryGetActiveCharacterController(character, out var view) || view.BehaviorTrees is not { } trees)
            return false;
        if (description.SpawnImmediately)
            trees.ForceLoadForTests();
        return trees.TreeObjects.All(static tree => tree.ProgramInstance is not null);
    }
}
