/*
 * Gathers the affordable attacks of one kind, each with a random number, and stores the id of the
 * selection's maximum. Fast attacks are offered only when no charged one was added.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Selection;

namespace Murvel.Client.Characters;

/// <summary>Draws one of the attacks that a character can pay for: a charged one if it may, else a fast one.</summary>
public sealed class BrkChooseCharacterAttack : InstantAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedString attackId = new();
    public SharedBool allowUseSkillPoints = new();

    private readonly AiLastSelection<AttackDescription> _attackSelect = new();

    protected override bool Try()
    {
        // Cleared first, so that a failed try leaves no attack id from an earlier run.
        attackId.Value = "";
        if (owner.Unwrap is not { } character)
            return false;

        // The selection is a field kept between runs, so old entries must go.
        _attackSelect.Clear();
        if (allowUseSkillPoints.Value && !character.States.Silence.Activated)
            Offer(character.AvatarDescription.ChargeAttacks.Attacks, character.Stats.SkillPoint.Amount);
        if (_attackSelect.Count == 0)
            Offer(character.AvatarDescription.FastAttacks.Attacks, character.Stats.SkillPoint.Amount);
        if (_attackSelect.Count == 0)
            return false;
        attackId.Value = _attackSelect.Max.Data.Id;
        return true;
    }

    /// <summary>
    /// A cost equal to the points still passes: with 3 points, costs of 2 and 3 are offered, 5 is
    /// not.
    /// </summary>
    private void Offer(IReadOnlyList<AttackDescription> attacks, double points)
    {
        for (var i = 0; i < attacks.Count; i++)
        {
            if (attacks[i].SkillPointCost <= points)
                _attackSelect.Add(attacks[i], Context.Random.Value);
        }
    }
}
