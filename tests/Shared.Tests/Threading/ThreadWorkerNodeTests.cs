/*
 * Tests a worker that runs one action over a list of nodes, on the caller's thread or on its own
 * threads. Setup comes first, then the nodes are added, each operation is a start followed by a
 * finish, and Free ends the use. The nodes stay in the list between operations.
 */
using Murvel.Shared.Threading;

namespace Murvel.Shared.Tests.Threading;

public class ThreadWorkerNodeTests
{
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 1)]
    [InlineData(false, 4)]
    public void EveryOperationCoversAllNodes(bool mainThread, int threads)
    {
        var node = new ThreadWorkerNode<int[]>();
        node.Setup(mainThread, threads, cell => cell[0]++);
        for (var i = 0; i < 100; i++)
            node.CalculationNodes.Add([i]);

        for (var operation = 1; operation <= 20; operation++)
        {
            node.StartOperation();
            node.FinishOperation();
            // Cell i starts at i and gains one per operation, so a node that was skipped, done
            // twice or still pending after FinishOperation shows up here.
            Assert.All(node.CalculationNodes, (cell, i) => Assert.Equal(i + operation, cell[0]));
        }

        node.Free();
    }

    [Fact]
    public void AFailingNodeEndsItsOperationButNotTheWorker()
    {
        var done = new List<int>();
        var node = new ThreadWorkerNode<int>();
        node.Setup(mainThread: false, 1, i => done.Add(10 / i));
        node.CalculationNodes.AddRange([5, 0, 2]);
        node.StartOperation();
        node.FinishOperation();
        // 10 / 5 gives 2, then the division by zero ends the operation before the last node.
        // FinishOperation returns without throwing.
        Assert.Equal([2], done);

        // The list may be changed only once the worker is idle.
        Assert.True(SpinWait.SpinUntil(() => !node.IsOperationInProgress(), 5000));
        // This removes the value 0, not the entry at index 0, leaving 5 and 2, which add 2 and 5.
        node.CalculationNodes.Remove(0);
        node.StartOperation();
        node.FinishOperation();
        node.Free();
        Assert.Equal([2, 2, 5], done);
    }

    [Fact]
    public void AFailureOnTheCallersThreadReachesTheCaller()
    {
        var node = new ThreadWorkerNode<int>();
        node.Setup(mainThread: true, 1, i => throw new NotSupportedException());
        node.CalculationNodes.Add(1);
        // On the caller's thread the action runs inside StartOperation, so its exception comes out
        // there.
        Assert.Throws<NotSupportedException>(node.StartOperation);
        Assert.Throws<ArgumentOutOfRangeException>(() => node.Setup(false, 0, _ => { }));
        node.Free();
    }
}
