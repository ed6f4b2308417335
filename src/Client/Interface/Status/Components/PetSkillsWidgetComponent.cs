using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>The kinds of work that a pet can do, as icons with levels. For a merge it shows those that the next rank raises.</summary>
public sealed class PetSkillsWidgetComponent(InstantiableUiList<PetSkillController> items, bool fromMerge) : StatusWidgetComponent
{
    public override void OnSetPetModel(PetModel pet) => items.Fill(pet.WorkTasksForView, (row, skill) =>
    {
        var proto = fromMerge ? pet.ProtoPetDescription.ProtoWorkTasks.Find(task => task.WorkTask == skill.Key) : null;
        var level = proto is null ? skill.Value : pet.GetWorkTaskUpgrade(proto);
        var isRaised = level != skill.Value;
        row.Setup(skill.Key, level, isRaised);
        if (isRaised)
            (row as AnimatedPetSkillController)?.PlayHighlightAnimation();
    });

    public override void OnSetCodexPet(PetCodexRecordDescription codexPet)
    {
        var rank = Codex.GetPetModel(codexPet.PetSkin).RankCapacity;
        items.Fill(
            codexPet.ProtoPet.ProtoWorkTasks.Where(static proto => proto.WorkTask.View.ShowInSkillPanel),
            (row, proto) => row.Setup(proto.WorkTask, World.Player.Pets.Pets.GetWorkTaskUpgrade(proto, rank, 0)));
    }

    public override void Dispose() => items.Dispose();
}
