/*
 * Adapts an achievement to the codex: the properties read through to it at each access, so nothing
 * is cached here, and selecting the entry marks it as watched.
 */
namespace Murvel.Client.Ui.Achievements;

public sealed record AchievementCodexItem(Achievement Achievement) : ICodexItem
{
    public string Id => Achievement.Description.Id;
    public string Name => Achievement.Description.Name;
    public string Icon => Achievement.GetCurrentStage().Icon.Icon;
    public bool IsLocked => Achievement.NoStagesComplete;
    public Rarity Rarity => Rarity.Common;
    public bool IsNew => Achievement.IsNew;

    public void OnSelected() => Achievement.SetWatched();
}
