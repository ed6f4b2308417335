/*
 * Shows a heading and a chapter's name for 2.5 seconds of real time. Setup fills in the texts,
 * Animate turns the root on and sets the end, and OnUpdate turns it off again. Whether the root is
 * active is the only record that a notice is running.
 */
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Names a chapter that has just been completed, for a moment.</summary>
public sealed class QuestBookCompleteChapterHUDWidgetController : HudPart
{
    private const float Seconds = 2.5f;

    [Authored] private SceneObject _root;
    [Authored] private Text _chapterNumber;
    [Authored] private Text _chapterTitle;

    private double _hideAt;

    public void Setup(QuestChapterDescription chapter) =>
        Setup("ui_quest_book_chapter_complete".ToLocalized(chapter.Number), chapter.Name);

    /// <param name="name">A term.</param>
    public void Setup(string heading, string name)
    {
        _chapterNumber.SetLocalizedText(heading);
        _chapterTitle.Term = name;
    }

    public void Animate()
    {
        if (!Owner.ActiveInTree)
            return;

        // A second call while the notice is shown moves its end: started at 10, it ends at 12.5.
        _hideAt = Stage.Time.RealNow + Seconds;
        _root.SetActive(true);
    }

    public bool CheckAnimationActive() => _root.ActiveSelf;

    protected override void OnUpdate()
    {
        if (_root.ActiveSelf && Stage.Time.RealNow >= _hideAt)
            _root.SetActive(false);
    }

    /// <summary>
    /// A notice that is interrupted must not go on counting as active.
    /// </summary>
    protected override void OnDisable() => _root.SetActive(false);
}
