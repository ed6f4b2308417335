/*
 * Puts a notice in the battle's dialog queue when the diary's visibility changes and when a
 * chapter of it is completed. The constructor hooks both events; each handler builds a Notice,
 * whose Show later fills the quest book's chapter widget and animates it.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Story;

namespace Murvel.Client.Story;

/// <summary>Tells when the player gets the settler diary, and when a chapter of it is full.</summary>
public sealed class SettlerDiaryController : BattleBehaviour, IBattlePart
{
    public SettlerDiaryController(BattleController battle) : base(battle)
    {
        Listen(Diary, nameof(Diary.OnVisibleChanged), () => Tell("ui_diary_begins", Diary.Description.SelectionDialogHeader));
        // The header is looked up as the event fires, so CompletedChapter must already match a
        // chapter's number, or First throws.
        Listen(Diary, nameof(Diary.OnChapterCompleted), () => Tell("ui_diary_chapter_full", FindHeader(Diary.CompletedChapter)));
    }

    private SettlerDiaryModel Diary => World.Player.SettlerDiary;

    private string FindHeader(int number) => Diary.Chapters.First(chapter => chapter.Number == number).Header;

    private void Tell(string heading, string name) => Battle.BattleDialogsPresenter.Add(new Notice(this, heading, name));

    private sealed class Notice(SettlerDiaryController owner, string heading, string name) : IDialogPresenter
    {
        private QuestBookCompleteChapterHUDWidgetController Widget =>
            owner.Battle.BattleUiController.Container.MainUiController.Container.CompleteChapterWidget;

        /// <summary>
        /// Both kinds of notice share one widget, so its animation tells whether it is busy.
        /// </summary>
        public bool CheckActive() => Widget.CheckAnimationActive();

        /// <summary>
        /// Read when asked, not when queued, so a notice can't show while the diary is invisible.
        /// </summary>
        public bool CanShow() => owner.Diary.IsVisible;

        public void Show()
        {
            Widget.Setup(heading.ToLocalized(), name);
            Widget.Animate();
        }
    }
}
