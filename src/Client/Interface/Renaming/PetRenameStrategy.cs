/*
 * Works on the pet last given to SetCurrentPet, so that has to come before the dialog is shown.
 * Without a pet the name is empty and a change does nothing.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>A murvel's name.</summary>
public sealed class PetRenameStrategy(World world) : RenameStrategy(world.References.RenameDescription["pet"], "pets", "pet_rename")
{
    private PetModel? _pet;

    public override string CurrentName => _pet?.Name ?? "";

    public override bool ShowFreeRenameText => false;

    public override string RenameLabelOverride => "ui_pet_rename_title";

    public override string RenameConfirmFreeDescriptionOverride => "ui_pet_rename_free_desc";

    public override string RenameConfirmPaidDescriptionOverride => "ui_pet_rename_desc";

    /// <summary>
    /// Counted per pet: with one free change, a pet renamed once has reached the limit.
    /// </summary>
    protected override int RenameCount => _pet?.RenameCount ?? 0;

    public void SetCurrentPet(PetModel? pet) => _pet = pet;

    protected override void Apply(string name) => _pet?.Rename(name, updateCount: true);
}
