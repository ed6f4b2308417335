/*
 * Drives an AsyncDataUpdater by hand: a test requires a step, and each CallUpdate is one pass in
 * which steps may start, go on or be reported. The constructor hooks OnValueComplete, so _done
 * holds the ids in the order of completion. A step ends when one of its callbacks, or the test
 * itself, calls Finish.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Tests.Core;

public class AsyncDataUpdaterTests
{
    private readonly AsyncDataUpdater _updater = new();
    private readonly List<string> _done = [];

    public AsyncDataUpdaterTests() => _updater.OnValueComplete += step => _done.Add(step.Id);

    [Fact]
    public void RunsARequiredStepAfterAllItsDependencies()
    {
        AsyncValue? slow = null;
        var config = new AsyncValue<int>("config", step => step.Finish(7), null);
        var server = new AsyncValue("server", step => slow = step, null);
        var value = 0;
        var login = new AsyncValue("login", step => { value = config.Value; step.Finish(); }, null, server, config);
        _ = new AsyncValue("unasked", _ => Assert.Fail(), null, login);

        _updater.Require(login);
        Assert.Null(slow); // Nothing starts before the next pass.
        _updater.CallUpdate();
        // config finishes in its own start callback and is reported in the same pass. server only
        // hands itself to slow, so login has to wait.
        Assert.Equal(["config"], _done);
        Assert.NotNull(slow);

        slow.Finish();
        _updater.CallUpdate();
        // The three are config, server and login; the 7 proves that config's value could be read
        // when login started.
        Assert.Equal((3, 7), (_done.Count, value));
        Assert.Equal(0, _updater.ConcurrentlyInProgress);
    }

    [Fact]
    public void TriesAgainAsOftenAsAllowedAndAnewAfterAReset()
    {
        var tries = 0;
        var step = new AsyncValue("download", self => { if (++tries < 9 && !self.TryAgain(2)) self.Finish(); }, null);
        _updater.Require(step);
        for (var pass = 0; pass < 5; pass++)
            _updater.CallUpdate();
        // TryAgain(2) grants tries two and three and then refuses, so the third try finishes the
        // step and the last passes add nothing.
        Assert.Equal((3, true), (tries, step.IsDone));

        step.Reset();
        _updater.CallUpdate();
        Assert.Equal(3, tries); // It was reported, so somebody has to require it again.
        _updater.Require(step);
        _updater.CallUpdate();
        Assert.Equal(4, tries);
    }

    [Fact]
    public void CallsBackAtOnceOrWhenAStepIsDone()
    {
        var calls = 0;
        var updates = 0;
        var step = new AsyncValue("wait", null, self => { if (++updates == 3) self.Finish(); });
        _updater.Require("hook", step, () => calls++);
        for (var pass = 0; pass < 4; pass++)
            _updater.CallUpdate();
        // The third update finishes the step; the fourth pass brings neither another update nor
        // another call.
        Assert.Equal((1, 3), (calls, updates));
        _updater.Require("hook", step, () => calls++);
        Assert.Equal(2, calls);
        Assert.Equal("\"wait\"[ acquired done]", step.ToString());
    }
}
