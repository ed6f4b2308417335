/*
 * Holds the new name in a field and leaves the player untouched until the window applies it. Since
 * IsPaidRename is false, the rename dialog passes the name on without a question or a price.
 */
using Murvel.Model.Core;

namespace Murvel.Client.Interface;

/// <summary>A name for the player that its window keeps until it applies all its changes together.</summary>
public sealed class LocalRenameStrategy(World world)
    : RenameStrategy(world.References.RenameDescription["player"], "nickname", "nickname_change_paid")
{
    private string _currentName = world.Player.Name;

    public override string CurrentName => _currentName;

    public override bool ShowFreeRenameText => false;

    public override int EstimatedFreeCount => 1;

    protected override int RenameCount => 0;

    public void Reset() => _currentName = world.Player.Name;

    public override bool IsPaidRename() => false;

    public override bool IsFreeRenameLimitReached() => false;

    /// <summary>
    /// Even the present name is applied, and OnNameChanged is raised for it.
    /// </summary>
    protected override bool IsChange(string name) => true;

    protected override void Apply(string name) => _currentName = name;
}
