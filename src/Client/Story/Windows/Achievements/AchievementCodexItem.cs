/*
 * Adapts an achievement to the codex's item interface: all but the constant rarity is read from
 * the model on each access, and selecting the item marks it watched.
 */
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Shared.Data;

namespace Murvel.Client.Story;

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
