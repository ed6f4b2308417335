/*
 * Tabulates the player and the nearest living characters with figures from the battle formulas,
 * then the targets that the player's detection weighs up. Below that it lists their avatars;
 * clicking one stores its id and adds the averages of that avatar's attacks. The figures are
 * worked out again on each Draw, and what lasts between calls is the chosen id and the two
 * selection lists.
 */
using System.Globalization;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Shared.Selection;

namespace Murvel.Tools.Panels;

/// <summary>Compares those who are near by what they could do to each other, and tells what a chosen one's attacks are like on average.</summary>
public sealed class FightersPanel(GameManager game) : IDebugPanel
{
    private const int ListedCount = 12;
    /// <summary>
    /// The same blow is put to each character in the table, so the last column can be compared
    /// between rows.
    /// </summary>
    private const int ReferenceHit = 100;

    private readonly AiLastSelection<GameCharacterController> _enemies = new(ListedCount);
    private readonly AiLastSelection<IUseTargetController> _useTargets = new(ListedCount);
    /// <summary>
    /// Names an avatar and not a single character. It stays chosen after its bearer has left the
    /// table, because the details come from the design data.
    /// </summary>
    private string? _chosenId;

    public string Name => "fighters";

    public void Draw(PanelGui gui)
    {
        if (game is not { World: { } world, BattleController: { IsPlaying: true } battle })
        {
            gui.Label("The game is loading.");
            return;
        }

        var player = battle.PlayerCharacter.Model;
        // The player is filtered out and then put in front, so the first row is always the
        // player's, followed by up to eleven others. Squared distances sort the same as real ones
        // and spare the root. The list is fixed here because it is walked twice, for the table and
        // for the lines to click.
        var near = battle.Location.Characters.GetValues()
            .Where(character => !character.IsDead && character != player)
            .OrderBy(character => Vector3.DistanceSquared(character.Position, player.Position))
            .Take(ListedCount - 1).Prepend(player).ToList();

        gui.Cells("who", "level", "damage a second", "blow that kills", "power", $"takes of {ReferenceHit}");
        foreach (var character in near)
        {
            gui.Cells(
                character.AvatarId, $"{character.Level}",
                Write(BattleSystemFormulas.CalculateApproxAllWeaponsDpsForInspect(character, world)),
                $"{BattleSystemFormulas.CalculateDamageToKillForInspect(character, world, useCurrentHealthAmount: true)}",
                $"{BattleSystemFormulas.CalculateCombatPower(character, world)}",
                $"{BattleSystemFormulas.CalculateDamageForInspect(ReferenceHit, character, world).DamagePenetrated}");
        }

        DrawTargets(gui, battle.PlayerController.TargetDetection);
        // Several characters can share an avatar, which then gets a single line.
        foreach (var id in near.Select(character => character.AvatarId).Distinct())
        {
            if (gui.Line(id))
                _chosenId = id;
        }

        if (_chosenId is null)
            return;

        // Read from the references by id, so these averages are those of the avatar and not of one
        // character's state in battle.
        var avatar = world.References.Avatars[_chosenId];
        gui.Label(_chosenId);
        gui.Cells("attacks", "seconds", "points earned", "points spent", "power", "of strength");
        DrawAttacks(gui, "fast", avatar.FastAttacks);
        DrawAttacks(gui, "charged", avatar.ChargeAttacks);

        // The player's own murvels also by what they would be without their gear.
        if (world.Player.Pets.Pets.AllPets.FirstOrDefault(pet => pet.CharacterModel.AvatarId == _chosenId) is { } pet)
            gui.Label($"power by itself: {BattleSystemFormulas.CalculateCombatPower(avatar, PetCreationArgsBuilder.CreateCurrentStats(pet), world)}");
    }

    /// <summary>What the attack button and the use button choose among.</summary>
    private void DrawTargets(PanelGui gui, PlayerTargetDetection detection)
    {
        // Both lists are filled first and sorted afterwards, so the rows below are read in sorted
        // order.
        detection.DebugFillContacts(_enemies);
        detection.DebugFillContacts(_useTargets);
        _enemies.SortItems();
        _useTargets.SortItems();
        gui.Cells("target", "weight");
        foreach (var (enemy, weight) in _enemies.Items)
            gui.Cells($"attack {enemy.Model.AvatarId}", Write(weight));
        foreach (var (target, weight) in _useTargets.Items)
            gui.Cells($"use {target.UseTargetId}", Write(weight));
    }

    /// <summary>
    /// Makes one row of six cells, in the order of the headings that Draw wrote before calling it.
    /// </summary>
    private static void DrawAttacks(PanelGui gui, string kind, AttacksDescription attacks) => gui.Cells(
        $"{attacks.Attacks.Count} {kind}", Write(attacks.TimeAvg), Write(attacks.SkillPointAddAvg), Write(attacks.SkillPointCostAvg),
        Write(attacks.PowerModAvg), Write(attacks.WeaponStrengthDamageModAvg));

    /// <summary>
    /// Two decimals at most, without trailing zeros and with a point in any culture: 0.126 becomes
    /// 0.13 and 2 stays 2.
    /// </summary>
    private static string Write(double value) => value.ToString("0.##", CultureInfo.InvariantCulture);
}
