/*
 * Turns the feeder's amount of food into a pile of pieces, hidden one after another, and a jar
 * whose contents sink. ShowFood does this on attach and when the feeder's state reports a change,
 * and leaves early if the rounded amount is the one shown. A piece that goes while the feeder is
 * in view hops up in the Eat routine; Food holds that routine and the rest position, so that a hop
 * can be broken off and the piece put back.
 */
using System.Collections;
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>Shows how much food is left: pieces that go one by one, over grain that sinks.</summary>
public sealed class FeederBuildingController : WorkbenchBuildingController
{
    /// <summary>Seconds and metres of the hop with which a piece is eaten.</summary>
    private const float EatDuration = 0.4f;
    private const float EatHeight = 0.6f;

    [Authored] private Transform[] _topFoodObjs = [];
    [Authored] private Transform[] _bottomFoodObjs = [];
    [Authored] private Transform[] _jarFoodObjs = [];

    /// <summary>Metres by which each piece of the jar has sunk when the feeder is empty.</summary>
    [Authored] private float[] _jarFoodOffsets = [];
    [Authored] private Curve _scaleCurve = Curve.Line(0, 1, 1, 0);
    [Authored] private Curve _jarScaleCurve = Curve.Line(0, 1, 1, 1);

    /// <summary>In the order in which they are eaten.</summary>
    private Food[] _pile = [];
    private Food[] _jar = [];

    /// <summary>What the pieces stand for now; -1 before they have been shown.</summary>
    private double _shownAmount = -1;
    private bool _isPlayEatingSound;

    public override string ControllerTag => "pet_building";

    public FeederBuildingModel FeederBuilding => (FeederBuildingModel)Building;

    /// <summary>
    /// A piece stops counting when its hop begins, though it can still be seen.
    /// </summary>
    public int PiecesLeft => _pile.Count(static piece => piece.Active);

    protected override void OnAttach()
    {
        base.OnAttach();
        Transform[] pieces = [.. _topFoodObjs.OrderByDescending(Height), .. _bottomFoodObjs.OrderBy(Height)];
        // Takes pieces by turns from the end and the start of the list. With T1 above T2 on top
        // and B1 above B2 at the bottom, the list is T1, T2, B2, B1 and the order becomes B1, T1,
        // B2, T2.
        _pile = [.. pieces.Select((_, step) => new Food(pieces[step % 2 == 0 ? ^(step / 2 + 1) : step / 2]))];
        _jar = Array.ConvertAll(_jarFoodObjs, static piece => new Food(piece));
        var feeder = FeederBuilding;
        Listen(feeder.FeederState, nameof(PetsModel.FoodAmountAdded), () => ShowFood(animated: Owner.ActiveInTree));
        Listen(feeder, nameof(feeder.OnStartFeed), (CharacterModel _) => SetEatingSound(true));
        Listen(feeder, nameof(feeder.OnFinishFeed), (CharacterModel _) => SetEatingSound(false));
        // Forgets the amount from an earlier attachment, or ShowFood would skip the new pieces
        // when it is the same.
        _shownAmount = -1;
        ShowFood(animated: false);

        static float Height(Transform piece) => piece.Position.Y;
    }

    protected override void OnDispose()
    {
        // The feeding may not have finished, so the loop is stopped here.
        SetEatingSound(false);
        base.OnDispose();
    }

    private void SetEatingSound(bool play) => SetLoopSound("sounds_character_pet_eating", play, ref _isPlayEatingSound);

    private void ShowFood(bool animated)
    {
        var amount = Math.Round(FeederBuilding.FeederState.FoodAmount);
        if (amount == _shownAmount)
            return;

        // When food is added, what is just being eaten is gone at once.
        animated &= amount < _shownAmount;
        _shownAmount = amount;
        // 0 when full, 1 when empty. With 5 of 20 left it is 0.75, so 6 of 8 pieces are eaten. The
        // lower bound of 1 avoids division by zero, and the clamp takes care of more food than the
        // maximum.
        var emptied = Math.Clamp(1 - (float)amount / Math.Max(1, FeederBuilding.PetFeederWorkbench.GetMaxFoodAmount()), 0, 1);
        var eaten = (int)MathF.Round(emptied * _pile.Length);
        for (var i = 0; i < _pile.Length; i++)
        {
            // Pieces that remain are restored, even out of a hop. Eaten ones vanish at once or, if
            // animated, start a hop only while still active, so one already under way is not
            // started again.
            if (i >= eaten || !animated)
                _pile[i].SetPieceActive(i >= eaten);
            else if (_pile[i].Active)
                (_pile[i].Active, _pile[i].Eating) = (false, Run(Eat(_pile[i])));
        }

        for (var i = 0; i < _jar.Length; i++)
        {
            _jar[i].SetPieceActive(amount >= 1);
            // The sinking follows the square, slow at first: half empty, a piece has gone down a
            // quarter of its offset. Each jar piece needs its own entry in the offsets.
            _jar[i].Place(-_jarFoodOffsets[i] * emptied * emptied, _jarScaleCurve.At(emptied));
        }
    }

    private IEnumerator Eat(Food piece)
    {
        for (var elapsed = 0f; elapsed < EatDuration; elapsed += Stage.Time.Delta)
        {
            piece.Place(EatHeight * elapsed / EatDuration, _scaleCurve.At(elapsed / EatDuration));
            yield return null;
        }

        piece.SetPieceActive(false);
    }

    private sealed class Food(Transform transform)
    {
        /// <summary>
        /// Read once, when the object is made, so the piece has to be at rest then.
        /// </summary>
        private readonly Vector3 _initialPos = transform.LocalPosition;

        public bool Active { get; set; } = true;

        public Routine? Eating { get; set; }

        public void SetPieceActive(bool active)
        {
            // A hop left running would go on moving the piece and hide it at its end.
            Eating?.Stop();
            (Active, Eating) = (active, null);
            transform.Owner.SetActive(active);
            Place(0, 1);
        }

        /// <summary>
        /// Counts from the rest position, so repeated calls do not add up.
        /// </summary>
        public void Place(float lift, float scale) =>
            (transform.LocalPosition, transform.LocalScale) = (_initialPos + Vector3.UnitY * lift, new Vector3(scale));
    }
}
