using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A kind of work with its level spelled out, which lights up when it has risen.</summary>
public sealed class AnimatedPetSkillController : PetSkillController
{
    [Authored] private UiAnimator _animator;

    public void PlayHighlightAnimation() => _animator.SetTrigger("Highlight");

    protected override string GetCounterText(int level) => "ui_tooltip_work_level_name".ToLocalized(level);
}
