/*
 * Tests the bookkeeping that decides when a player's save is due and when it is overdue. Demands
 * collect in an open order held in the player data. StartSaveTry takes the named setups out of it,
 * and then SetStored closes the try or SetFailedToStore puts its demands back. Times come from
 * PlayingTimeTs, which the tests set by hand, and the periods come from the small design in
 * Create.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Core;

public class DemandingSaveModelTests
{
    /// <summary>
    /// Revisions are whole numbers, so 100.7 counts as 100. The expected times below build on that,
    /// such as 100 + 30 = 130.
    /// </summary>
    private readonly PlayerData _player = new() { PlayingTimeTs = 100.7 };
    private readonly DemandingSaveModel _model;

    public DemandingSaveModelTests() => _model = Create(_player);

    [Fact]
    public void ADemandIsDueAndThenOverdue()
    {
        _model.SetLogicSave();
        // Repeating a demand adds nothing: "logic" is listed once.
        _model.SetLogicSave();
        Assert.Equal(["default", "logic"], _player.DemandingSave.Order.SaveSetups);
        Assert.True(_model.IsSaveTriggered() && _model.CheckSaveSync(out var deadline) && !deadline);
        // The logic dead line is 100 + 30 = 130 and is inclusive: 129 is still in time, 130 is
        // overdue.
        _player.PlayingTimeTs = 129;
        Assert.False(_model.IsDeadLine());
        _player.PlayingTimeTs = 130;
        Assert.True(_model.IsDeadLine() && _model.CheckSaveSync(out deadline) && deadline);
    }

    [Fact]
    public void TheDefaultDemandTriggersNothingAtOnce()
    {
        // Its first soft try is at 100 + 10 = 110, which hasn't come yet, and its dead line period
        // of -1 enters no dead line.
        _model.SetDefaultSave();
        Assert.False(_model.IsSaveTriggered() || _model.CheckSaveSync(out _));
        Assert.Empty(_player.DemandingSave.Order.DeadLineRevisionBook);
    }

    [Fact]
    public void WhatWasDemandedAfterTheSaveStaysOpen()
    {
        // The shop demand comes after PrepareSave, so this save may not contain it, and it must
        // outlive the try.
        _model.PrepareSave(5);
        _model.SetShopSave();
        _player.PlayingTimeTs = 105;
        Assert.Equal(SaveFlags.Default, _model.StartSaveTry(["default"]));
        Assert.Equal(["shop"], _player.DemandingSave.Order.SaveSetups);
        Assert.Equal([115], _player.DemandingSave.Order.DeadLineRevisionBook);

        _model.SetStored();
        // The stored revision is 100, the time of PrepareSave, and not 105, when the try began.
        // Otherwise changes made in between would count as stored.
        Assert.Equal((100, 1, null), (_player.LastStoredRevision, _player.SaveIndex, _player.DemandingSave.OngoingOrder));
        Assert.Equal(["shop", "default"], _player.DemandingSave.Order.SaveSetups);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnUploadThatFailedOrWasCutOffIsOpenAgainWithoutItsSpentTries(bool restart)
    {
        _player.LastTryRevision = 200;
        // Stands for a try under way. Soft tries up to LastTryRevision, 150 and 200, are spent and
        // dropped; 260 is kept and joins the 110 of the default demand. The dead line of 180 stays
        // although it lies before 200, because the demand is still unmet.
        _player.DemandingSave.OngoingOrder = new DemandingSaveOrderBookData
        {
            SaveSetups = ["logic"], SoftTryRevisionBook = [150, 200, 260], DeadLineRevisionBook = [180],
        };
        if (restart)
            Create(_player);
        else
            _model.SetFailedToStore();

        var order = _player.DemandingSave.Order;
        Assert.Equal(["default", "logic"], order.SaveSetups);
        Assert.Equal([110, 260], order.SoftTryRevisionBook);
        Assert.Equal([180], order.DeadLineRevisionBook);
    }

    [Fact]
    public void ADemandThatTheDesignNoLongerHasIsSavedAllTheSame()
    {
        ExpectedLog.Error("used '__fallback' instead of an old version");
        var model = new DemandingSaveModel(_player, TestContent.References.PlayerDescription.DemandingSave);
        // Added after the model is built, as a setup name that the content doesn't define. The try
        // logs the error and uses the flag of the fallback setup.
        _player.DemandingSave.Order.SaveSetups.Add("of an old version");
        Assert.Equal(SaveFlags.Default, model.StartSaveTry(["of an old version"]));
    }

    [Fact]
    public void RemembersItsLatestRevisions()
    {
        _player.LastHistoryRevisions = [10, 20, 30];
        _player.LastSaveRevision = 40;
        // The history holds three, so 40 pushes out 10. The second try finds 40 already there and
        // doesn't add it again.
        _model.StartSaveTry([]);
        _model.StartSaveTry([]);
        Assert.Equal([20, 30, 40], _player.LastHistoryRevisions);
    }

    [Fact]
    public void AddsWhatIsNew()
    {
        List<int> list = [7];
        // The 5 is added once though it comes twice, and the 7 is skipped because the list has it.
        DemandingSaveModel.AddNewItems([5, 5, 7], list);
        Assert.Equal([7, 5], list);
    }

    private static DemandingSaveModel Create(PlayerData player) => new(player, new DemandingSaveDescription(JSONUtil.ReadJsonUnwrap("""
        {
          "history_revisions_size": 3,
          "setups": {
            "default": { "soft_try_periods": [10], "dead_line_period": -1, "save_flag": "Default" },
            "logic": { "soft_try_periods": [0], "dead_line_period": 30, "save_flag": "gamelogic" },
            "shop": { "soft_try_periods": [0], "dead_line_period": 10, "save_flag": "shop" },
            "start": {}, "shop_intention": {}, "server_resource": {}
          }
        }
        """)));
}
