using Murvel.Model.Home;
using Murvel.Model.Pets;

namespace Murvel.Model.Interface;

/// <summary>A row that tells how well a kind of work is done, and by whom.</summary>
public sealed record WorkTaskTooltipProperty(
    WorkTaskDescription WorkTask, WorkTaskLevelDescription WorkTaskLevel, PetModel? Pet = null, bool IsNew = false) : ITooltipProperty
{
    public const string RowType = "work_task";

    public string Type => RowType;
}
