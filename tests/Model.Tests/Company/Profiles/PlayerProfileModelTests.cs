/*
 * Checks how a profile reply in JSON becomes a PlayerProfileModel, first with nearly everything
 * missing and then with ids the content does not have. Parse builds each profile against the same
 * test world, whose content decides which ids are known.
 */
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Company;

public class PlayerProfileModelTests
{
    private readonly TestWorld _test = new();

    /// <summary>
    /// Missing sections still give objects that can be read, with empty values inside; the
    /// customization is the one part here that is null.
    /// </summary>
    [Fact]
    public void AReplyWithOnlyAnIdGivesEmptyParts()
    {
        var profile = Parse("""{ "public_uid": "p1" }""");
        Assert.Equal("p1", profile.PublicUid);
        Assert.True(profile is { Player.Customization: null, ClanInfo.IsEmpty: true, CombatPet.Name: null, Ladders.Count: 0 });
    }

    [Fact]
    public void WhatWeDoNotKnowIsLeftOut()
    {
        var profile = Parse("""
            {
              "player": {
                "nickname": "Odo", "level": 12, "customization": { "gender": 1, "hair_color": 3 },
                "equip": [
                  { "id": "saddlebags" },
                  { "id": "character_equip", "cells": {
                    "1": { "stack": { "id": "crown" } },
                    "4": { "stack": { "id": "mur_weapon_melee_sword_1_common", "instance_id": 5, "durability": 0.5,
                                      "augmentations": [{ "id": "rune" }, { "id": "mur_resourse_primary_wood_1", "amount": 1 }] } },
                    "7": { "stack": { "id": "mur_tools_murdice_1", "amount": 3 } } } }
                ]
              },
              "combat_pet": { "name": "Drizzle", "skin_id": "murvel_owl_1", "proto_pet_id": "murvel_owl_1", "level": 4 },
              "mount": { "name": "Gust", "skin_id": "horse", "proto_pet_id": "murvel_owl_1", "level": 9 },
              "clan_info": { "name": "Rainmakers" },
              "ladder_activities": { "canyon": { "division": 2, "place": 7, "score": 1.5 } }
            }
            """);
        var equip = profile.Player.EquipInventories!;
        var sword = (DurabilityInventoryStack)equip.GetStack("mur_weapon_melee_sword_1_common")!;
        // The saddlebags go as a whole inventory and the crown as a single stack, which leaves one
        // part with the sword and the dice in two cells.
        Assert.Equal((1, 2, 3), (equip.InventoryParts.Count, equip.OccupiedCellsCount(), equip.StackAmount("mur_tools_murdice_1")));
        // One of the sword's two augmentations is left out without harm to the sword itself.
        Assert.Equal(
            (0.5, 1, Gender.Female), (sword.NormalizedDurability, sword.GetAugmentations().Count, profile.Player.Customization!.Gender));
        // The mount's skin is unknown, and that drops the mount as a whole: its name and level are
        // gone too, although its proto pet is known.
        Assert.Equal(("Drizzle", 4, null, 0), (profile.CombatPet.Name, profile.CombatPet.Level, profile.Mount.Name, profile.Mount.Level));
        Assert.Equal((false, null, 7), (profile.ClanInfo.IsEmpty, profile.ClanInfo.IconData, profile.Ladders["canyon"].Place));
    }

    private PlayerProfileModel Parse(string json) => new(JSONUtil.ReadJsonUnwrap(json), _test.World);
}
