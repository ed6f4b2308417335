/*
 * Reads and writes the name on the player directly, so a change counts and takes effect at once.
 */
using Murvel.Model.Core;

namespace Murvel.Client.Interface;

/// <summary>The player's name.</summary>
public sealed class PlayerRenameStrategy(World world)
    : RenameStrategy(world.References.RenameDescription["player"], "nickname", "nickname_change_paid")
{
    public override string CurrentName => world.Player.Name;

    protected override int RenameCount => world.Player.NameChangeCount;

    public override bool IsPaidRename() => base.IsPaidRename() && world.Player.FreeCustomizationsLimitReached;

    protected override void Apply(string name)
    {
        // Both are done before ChangeName raises OnNameChanged, so its listeners see the new count
        // and name.
        world.Player.NameChangeCount++;
        world.Player.SetPlayerName(name);
    }
}
