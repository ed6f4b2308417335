/*
 * Shows an attack's name for half a second when a weapon attack comes first among the character's
 * actions. ReceiveActionsChanged fills the panel and starts the timer, OnUpdate runs it down, and
 * OnDispose resets timer and pose for the marker's next character.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Flashes the name of a special attack as a creature begins it.</summary>
public sealed class CharacterMarkerPetCastAttackPanelController : CharacterMarkerPart, ICharacterEventSpecPetCastAttack
{
    /// <summary>Seconds.</summary>
    private const float NoticeTime = 0.5f;

    [Authored] private SceneObject _root;
    [Authored] private UiAnimator _animator;
    [Authored] private Text _name;
    [Authored] private Image _bg;
    [Authored] private Color _enemy;
    [Authored] private Color _ally;

    private float _timeLeft;

    public void ReceiveActionsChanged(CharacterActions actions, CharacterAction action)
    {
        // An attack that begins during a notice is dropped, not kept for later.
        if (!IsVisible || _timeLeft > 0 || Model.IsDead || actions.Peek() is not WeaponAttackAction || Model.Movement.Direction is not null
            || Model.Weapon.CurrentAttack?.View is not { ShowHudNotify: true } view)
            return;
        _name.Term = view.Name;
        // Any attitude but Friendly gets the enemy colour.
        _bg.Color = Model.GetRelationTo(Hero).Attitude == Attitude.Friendly ? _ally : _enemy;
        _timeLeft = NoticeTime;
        _animator.SetBool("Active", true);
    }

    protected override void OnInit() => Model.EventDispatcher.Register(this);

    protected override void OnDispose()
    {
        Model.EventDispatcher.Unregister(this);
        _timeLeft = 0;
        _animator.SetBool("Active", false);
        _animator.Sample("Active", 0);
    }

    protected override void UpdateState() => _root.SetActive(IsVisible);

    protected override void OnUpdate()
    {
        // True only in the frame that ends the notice: 0.01 left less a delta of 0.016 gives
        // -0.006, and the next frame fails the first test.
        if (_timeLeft > 0 && (_timeLeft -= Stage.Time.Delta) <= 0)
            _animator.SetBool("Active", false);
    }
}
