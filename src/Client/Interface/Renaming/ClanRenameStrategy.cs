using Murvel.Model.Core;

namespace Murvel.Client.Interface;

/// <summary>A clan's name, which its panel keeps until it sends all its changes together. No change of it is free.</summary>
public sealed class ClanRenameStrategy(World world, string currentName, int maxNameCharactersLimit)
    : RenameStrategy(world.References.RenameDescription["clan"], "clan", "clan_change_paid")
{
    public override string CurrentName => currentName;

    public override int CharacterLimit => maxNameCharactersLimit;

    protected override int RenameCount => int.MaxValue;

    protected override void Apply(string name) => currentName = name;
}
