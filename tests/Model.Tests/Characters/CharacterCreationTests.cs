/*
 * Checks how characters come into a location, are saved and loaded again, and leave it. Most tests
 * create a character from a record or from settings in the arena world, reload that world, look
 * the character up by its instance id and compare it with what was there before. Others cover the
 * choice of settings, the clearing of corpses and leavers, and the equipment, which has to give
 * back what it changed when it comes off.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Selection;

namespace Murvel.Model.Tests.Characters;

public class CharacterCreationTests
{
    private readonly TestWorld _test = Arena.Create();

    [Fact]
    public void ADamagedRecordLoadsWithTheDefaultsOfItsType()
    {
        // A position that is not a number, ids that no content has and a prefab index that is too
        // high: loading has to get past them together.
        var data = new CharacterData
        {
            Position = new Vector3Data(float.NaN, 1, 1),
            InitialPosisiton = new Vector3Data(4, 0, 4),
            BehaviourId = "gone",
            AvatarRoleId = "gone",
            AvatarViewId = "gone",
            BehaviourRelationId = "gone",
            PrefabIndex = 99,
        };
        var avatar = _test.References.Avatars[Arena.Tripod];

        var character = new CharacterModel(avatar, "x", data, _test.World);

        // The broken position takes the initial one with it: (4, 0, 4) is valid, yet both end up
        // at zero.
        Assert.Equal((Vector3.Zero, Vector3.Zero), (character.Position, character.InitialPosition));
        Assert.Equal((avatar.Behaviour, avatar.BehaviourRelation), (character.GetBehaviourImmutable(), character.BehaviourRelation));
        Assert.Equal((null, avatar.AvatarViewId), (character.AvatarRole, character.AvatarView.Id));
        // With no prefabs Count - 1 would be -1, so the upper bound is held at 0 and index 0 is
        // accepted.
        Assert.InRange(character.PrefabIndex, 0, Math.Max(character.AvatarView.Prefabs.Count - 1, 0));
    }

    [Fact]
    public void ACreatureComesBackAsItWasSaved()
    {
        var settings = new CharacterSettingsProvider
        {
            World = _test.World,
            Location = _test.Location,
            AvatarContainer = _test.References.AvatarContainers["mur_spawn_home_wild"],
            Position = new Vector3(3, 0, 4),
            Rotation = 270,
            InitialPositionEnabled = true,
            RandomizeFluctsByPetRandom = true,
        }.ProduceSettings();
        var before = _test.Location.Characters.CreateAvatar(settings)!;
        before.Perks.AddPersistantPerk(_test.References.Perks["perk_health_epic"]);
        // The perk's modifiers have to be in the stats before the next line reads the maximum, or
        // the creature would not be exactly 1 short of its full health.
        before.Perks.SetStatsModifiers();
        before.Stats.Health.Set(before.Stats.Health.Maximum - 1);

        _test.Reload();

        Assert.True(_test.Location.Characters.TryGetCharacterByInstanceId(before.InstanceId, out var after));
        Assert.InRange(after.Level, 1, 3);
        Assert.Equal(before.Snapshot(), after.Snapshot());
        // Health comes back 1 short and not refilled, and the place where the creature was created
        // returns as its initial position.
        Assert.Equal((1, before.Position, 270), (after.Lost(), after.InitialPosition, after.Rotation.Y));
    }

    [Fact]
    public void WhatTheCallerInsistsOnWinsOverAContainer()
    {
        var provider = new CharacterSettingsProvider
        {
            World = _test.World,
            Location = _test.Location,
            AvatarContainer = _test.References.AvatarContainers["mur_spawn_home_wild"],
            InitialLevel = 40,
            HealthFluct = 9,
            CustomBehaviourRelation = _test.References.BehaviourRelations.Relations["invader"],
        };

        // Level, health fluct and relation are the caller's own. The rank of 2 was not set above,
        // so it is filled in although the other values are overridden.
        Assert.True(
            provider.ProduceSettings() is { InitialLevel: 40, HealthFluct: 9, InitialRank: 2, CustomBehaviourRelation.Id: "invader" });
        // With nothing to spawn, ApproveEmptySpawn decides the outcome: null if it is set, an
        // exception if it is not.
        Assert.Null(new CharacterSettingsProvider { World = _test.World, ApproveEmptySpawn = true }.ProduceSettings());
        Assert.Throws<NotImplementedException>(new CharacterSettingsProvider { World = _test.World }.ProduceSettings);
    }

    [Fact]
    public void APooledCharacterStartsAfreshEvenAfterAReload()
    {
        var dummy = _test.Dummy(level: 5);
        dummy.SetBehaviourRelation(_test.References.BehaviourRelations.Relations["npc"], remember: true);
        dummy.Stats.Health.Kill();

        // The new settings name only the avatar and a position, so level 5, the npc relation and
        // the death all have to give way to defaults.
        dummy.ReapplyOverridesFromSettings(new CharacterSettings { Description = dummy.AvatarDescription, Position = Vector3.One });
        // Reloading shows that the saved record was reset too, including the relation that was set
        // with remember.
        _test.Reload();

        Assert.True(_test.Location.Characters.TryGetCharacterByInstanceId(dummy.InstanceId, out var again));
        Assert.Equal((false, 0, 0, 1, "machine"), (again.IsDead, again.Lost(), again.Level, again.Rank, again.BehaviourRelation.Id));
    }

    [Fact]
    public void ALocationClearsAwayEmptyCorpsesAndLeaversButNotDuringABattle()
    {
        var characters = _test.Location.Characters;
        var (alive, empty, laden, leaving) = (_test.Dummy(), _test.Dummy(), _test.Dummy(), _test.Dummy());
        // The wood is what keeps this corpse: it dies like the empty one but still holds
        // something.
        laden.Inventories.Add(_test.NewStack("mur_resourse_primary_wood_1"));
        laden.Stats.Health.Kill();
        empty.Stats.Health.Kill();
        leaving.SetLeaving(true);

        characters.SetBattle(true);
        // The refusal comes first, with two corpses lying there, and the same call succeeds once
        // the battle is over.
        Assert.Throws<InvalidOperationException>(characters.ClearDeadCharacters);
        characters.SetBattle(false);
        characters.ClearDeadCharacters();
        characters.ClearLeavingCharacters();

        Assert.Equal([alive, laden], characters.GetValues().Where(character => character.AvatarId == "dummy"));
    }

    [Fact]
    public void OtherPlayersAreNotSaved()
    {
        var avatar = _test.References.Avatars["player"];
        var visitor = _test.Location.Characters.CreateAvatar(
            new CharacterSettings { Description = avatar, NetSerialization = true, InitialPlaceToLocation = true });
        // Makes sure the visitor was there before the reload; otherwise its absence afterwards
        // would prove nothing.
        Assert.Contains(visitor, _test.Location.Characters.GetValues());

        _test.Reload();

        Assert.False(_test.Location.Characters.TryGetCharacterByInstanceId(visitor.InstanceId, out _));
    }

    [Fact]
    public void AllEquipmentPutOnAndTakenOffInAnyOrderLeavesNoTrace()
    {
        // The fixed seed repeats the same order of items and removals, so a failure can be
        // reproduced.
        var (player, random) = (_test.Character, new Random(5));
        var gear =
            _test.References.InventoryStacks.Values.Where(item => player.FindEquipInventoryCell(item.CreateStack(_test.World, 1)) != null);
        // Taken while nothing from the loop is worn; the last line has to arrive back at exactly
        // this text.
        var before = player.Snapshot();

        foreach (var item in random.Shuffle(gear.ToList()))
        {
            _test.Wear(item.Id);
            _test.Bag.ClearCells();
            // About one time in three a random worn piece comes off between two others, so
            // removals mix with additions. The item just put on guarantees that there is a piece
            // to choose.
            if (random.Next(3) == 0)
                random.Choice(player.Equip.InventoryParts[0].Cells.FindAll(cell => !cell.IsEmpty())).Remove();
        }

        // Guards against an empty success: if the gear changed nothing, the comparison at the end
        // would hold anyway.
        Assert.NotEqual(before, player.Snapshot());
        // FindAll copies the filled cells into a list first, so taking pieces off does not disturb
        // the loop.
        random.Shuffle(player.Equip.InventoryParts[0].Cells.FindAll(cell => !cell.IsEmpty())).ForEach(cell => cell.Remove());
        Assert.Equal(before, player.Snapshot());
    }
}
