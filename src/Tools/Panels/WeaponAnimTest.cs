/*
 * Lists the weapons of the design data, grouped by one of three animations, and puts the one
 * clicked into the player's hand. The grouping buttons fill _weaponsByType through GroupBy, and
 * every Draw lists what it holds, so the list stays empty until one of them is pressed. Equip
 * replaces the weapon and Dress changes the gender, both on the live character. Close resets the
 * sound setting that Draw writes.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Tools.Panels;

/// <summary>Hands the player any weapon, to see and hear how it is carried and swung.</summary>
public sealed class WeaponAnimTest(GameManager game) : IDebugPanel
{
    /// <summary>
    /// Group key to item ids. It is replaced as a whole, never edited, and only before the loop in
    /// Draw begins.
    /// </summary>
    private OrderedDictionary<object, List<string>> _weaponsByType = [];

    public string Name => "weapons";

    private CharacterModel? Player => game.Player?.Character;

    public void Draw(PanelGui gui)
    {
        if (Player is not { } player)
        {
            gui.Label("The game is loading.");
            return;
        }

        using (gui.Row())
        {
            if (gui.Button("male"))
                Dress(Gender.Male);
            if (gui.Button("female"))
                Dress(Gender.Female);
        }

        using (gui.Row())
        {
            if (gui.Button("by attack"))
                _weaponsByType = GroupBy(static weapon => weapon.AttackAnimation);
            if (gui.Button("by move"))
                _weaponsByType = GroupBy(static weapon => weapon.MovementAnimation);
            if (gui.Button("by sneak"))
                _weaponsByType = GroupBy(static weapon => weapon.SneakAnimation);
        }

        // The setting has three states: 1 and -1 are the toggle's on and off while the panel is
        // drawn, and Close puts back 0. Both 0 and -1 show as off.
        game.Settings.Development.DebugSound = gui.Toggle("HitSound", game.Settings.Development.DebugSound > 0) ? 1 : -1;
        // Null for an empty hand and for a stack without durability; then nothing is highlighted
        // and the last button is readonly.
        var held = player.Weapon.Stack as DurabilityInventoryStack;
        foreach (var (type, weapons) in _weaponsByType)
        {
            gui.Label($"{type}");
            foreach (var id in weapons)
            {
                using (new GUIColorScope(gui, id == held?.Id ? Color.Parse("#f5b04a") : Color.White))
                {
                    if (gui.Button(id))
                        Equip(player, id);
                }
            }
        }

        using (new GUIReadonlyScope(gui, readOnly: held is null))
        {
            // The argument is the difference to 1: at a durability of 40 it is -39.
            if (gui.Button("break current weapon"))
                held!.ChangeDurability(1 - held.Durability);
        }
    }

    public void Close() => game.Settings.Development.DebugSound = 0;

    /// <summary>Of several items that look alike only the first is listed.</summary>
    private OrderedDictionary<object, List<string>> GroupBy<T>(Func<WeaponContainer, T> selector)
        where T : notnull
    {
        // Groups appear in the order in which their first weapon is found.
        var groups = new OrderedDictionary<object, List<string>>();
        var seen = new HashSet<string>();
        foreach (var item in game.References!.InventoryStacks.Values)
        {
            // The path is marked as seen before its prefab is loaded, so one that holds no weapon
            // isn't loaded again for the next item. Items without a view path drop out here.
            if (WeaponViewSettings.SelectWeaponViewPrefab(item.WeaponDescription?.View) is not { Length: > 0 } path || !seen.Add(path))
                continue;
            if (game.Stage.Assets.Load<SceneObject>(path)?.Down<WeaponContainer>(inactive: true).FirstOrDefault() is not { } weapon)
                continue;

            // Keys are compared by value although they are stored as objects, so equal animations
            // fall into one group.
            var type = selector(weapon);
            if (!groups.TryGetValue(type, out var ids))
                groups.Add(type, ids = []);
            ids.Add(item.Id);
        }

        return groups;
    }

    /// <summary>What the player held is gone: this is for games whose progress nobody needs.</summary>
    private void Equip(CharacterModel player, string id)
    {
        if (player.EquipCells.WeaponCell is not { } cell)
            return;
        // Empties the cell first, so that the new stack meets no old one.
        if (cell.Stack is not null)
            cell.Remove();
        cell.Add(game.References!.InventoryStacks[id].CreateStack(game.World!));
    }

    private void Dress(Gender gender)
    {
        var look = game.Player!.Character.Customization!;
        // Only the gender differs; the colours are passed back as they are, and the body parts as
        // a new list, apart from the look's own.
        look.ApplyV2(gender, look.SkinColor, look.HairColor, [.. look.Bodyparts]);
    }
}
