using Murvel.Model.Home;

namespace Murvel.Model.Interface;

/// <summary>How well a pet does a kind of work.</summary>
public sealed record PetWorkTaskTooltipModel(WorkTaskDescription WorkTask, WorkTaskLevelDescription WorkTaskLevel) : ITooltipModel
{
    public string Type => "pet_works";
}
