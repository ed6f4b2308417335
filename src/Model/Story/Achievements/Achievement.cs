using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

/// <summary>Turns the amounts of an achievement's subjects into completed stages. All its subjects count at the same time.</summary>
public sealed class Achievement
{
    private readonly List<AchievementSubjectModel> _subjects = [];
    private readonly AchievementData _data;

    public Achievement(AchievementDescription description, AchievementData data, World world)
    {
        Description = description;
        _data = data;
        foreach (var subject in description.Subjects)
        {
            var subjectData = data.SubjectsData.GetOrCreate(_subjects.Count);
            var model = ModelFactoryManager.Build<AchievementSubjectModel>(subject.Type, subject, subjectData, world);
            model.OnUpdated += OnSubjectUpdated;
            _subjects.Add(model);
        }
        CheckStage();
    }

    /// <summary>With the amount of the subject that counted, which need not be the current stage's.</summary>
    public event Action<Achievement, int>? OnAmountChanged;

    public event Action<Achievement>? OnStageChanged;

    public event Action? OnWatched;

    public AchievementDescription Description { get; }

    /// <summary>A stage was completed that the HUD has yet to announce; not saved.</summary>
    public bool Notification { get; set; }

    public int StagesComplete => _data.StagesComplete;

    public bool IsOpened => StagesComplete > 0;

    public bool NoStagesComplete => !IsOpened;

    public bool AllStagesComplete => StagesComplete >= Description.Stages.Count;

    public bool IsNew => IsOpened && !_data.IsWatched;

    /// <summary>The last completed stage, or the first while there is none.</summary>
    public int GetCurrentStageIndex() => Math.Clamp(StagesComplete - 1, 0, Description.Stages.Count - 1);

    public AchievementStage GetCurrentStage() => Description.Stages[GetCurrentStageIndex()];

    public AchievementStage? GetNextStage() => AllStagesComplete ? null : Description.Stages[StagesComplete];

    public int GetNextStageAmount() => GetNextStage()?.Amount ?? 0;

    /// <summary>Null before the first stage is complete, and after the final one.</summary>
    public AchievementStage? GetLastCompletedStage() => IsOpened && !AllStagesComplete ? GetCurrentStage() : null;

    /// <summary>The subject that counts for the next stage.</summary>
    public AchievementSubjectModel GetCurrentStageSubject() => _subjects[Math.Min(StagesComplete, _subjects.Count - 1)];

    public int GetCurrentAmount() => GetCurrentStageSubject().CurrentAmount;

    public void SetWatched()
    {
        _data.IsWatched = true;
        OnWatched?.Invoke();
    }

    /// <summary>A subject catches up as it subscribes, which may complete the achievement before the next one's turn.</summary>
    public void Subscribe(WorldEventBus bus)
    {
        foreach (var subject in _subjects.Where(subject => !AllStagesComplete && !subject.IsSubscribed))
            subject.Subscribe(bus);
    }

    public void Unsubscribe(WorldEventBus bus)
    {
        foreach (var subject in _subjects.Where(subject => subject.IsSubscribed))
            subject.Unsubscribe(bus);
    }

    private void OnSubjectUpdated(AchievementSubjectModel subject, int newAmount)
    {
        CheckStage();
        OnAmountChanged?.Invoke(this, newAmount);
    }

    private void CheckStage()
    {
        int before = StagesComplete;
        while (GetNextStage() is { } next && GetCurrentAmount() >= next.Amount)
            _data.StagesComplete++;
        if (StagesComplete == before)
            return;
        _data.IsWatched = false;
        Notification = true;
        OnStageChanged?.Invoke(this);
    }
}
