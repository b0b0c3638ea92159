namespace Engine.Tests;

public sealed class BehaviourTreeTests : IDisposable
{
    private readonly Host host = new();
    private readonly List<string> calls = [];

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("sequence", "+ + +", NodeState.Success, "0 1 2")]
    [InlineData("sequence", "+ - +", NodeState.Failure, "0 1")]
    [InlineData("sequence", "+ . +", NodeState.Running, "0 1")]
    [InlineData("selector", "- + +", NodeState.Success, "0 1")]
    [InlineData("selector", "- - -", NodeState.Failure, "0 1 2")]
    [InlineData("selector", "- . +", NodeState.Running, "0 1")]
    [InlineData("parallel", "+ . +", NodeState.Running, "0 1 2")]
    [InlineData("parallel", ". - +", NodeState.Failure, "0 1")]
    [InlineData("parallel", "+ + +", NodeState.Success, "0 1 2")]
    [InlineData("invert", "-", NodeState.Success, "0")]
    [InlineData("repeat", "-", NodeState.Running, "0")]
    public void Parent_nodes_combine_the_results_of_their_children(string kind, string answers, NodeState expected, string asked)
    {
        TreeNode[] leaves = [.. answers.Split(' ').Select((answer, i) => new Leaf($"{i}", calls.Add) { Answers = [StateOf(answer)] })];
        TreeNode parent = kind switch
        {
            "sequence" => new SequenceNode(leaves),
            "selector" => new SelectorNode(leaves),
            "parallel" => new ParallelNode(leaves),
            "invert" => new InvertNode(leaves[0]),
            _ => new RepeatNode(leaves[0]),
        };

        Assert.Equal(expected, parent.Update(0.02f));
        Assert.Equal(asked.Split(' '), calls.Where(call => call.Length == 1));
    }

    [Fact]
    public void A_running_leaf_is_updated_without_a_restart_and_the_root_repeats()
    {
        Leaf first = new("first", calls.Add) { Answers = [NodeState.Success] };
        Leaf second = new("second", calls.Add) { Answers = [NodeState.Running, NodeState.Success] };
        Add(new SequenceNode(first, second));

        host.Frame();
        host.Frame();
        Assert.Equal(
            ["first loaded", "second loaded", "first started", "first", "first ended", "second started", "second", "second", "second ended"],
            calls);

        calls.Clear();
        host.Frame();
        Assert.Equal("first started", calls[0]);
    }

    [Fact]
    public void A_disabled_tree_is_cancelled_and_restarts_when_enabled()
    {
        BehaviourTree tree = Add(new SequenceNode(
            new DoNode(() => calls.Add("begins")),
            new Leaf("walk", calls.Add) { Answers = [NodeState.Running] }));
        host.Run(0.1);
        calls.Clear();

        tree.IsOn = false;
        host.Run(0.1);
        Assert.Equal(["walk ended"], calls);

        tree.IsOn = true;
        host.Frame();
        Assert.Equal(["walk ended", "begins", "walk started", "walk"], calls);
    }

    [Theory]
    [InlineData("sequence")]
    [InlineData("selector")]
    [InlineData("parallel")]
    [InlineData("repeat")]
    public void A_tree_that_a_node_switches_off_runs_no_further_node(string kind)
    {
        BehaviourTree? tree = null;
        TreeNode off = new CheckNode(() =>
        {
            tree!.IsOn = false;
            return kind != "selector";
        });
        Leaf next = new("next", calls.Add) { Answers = [NodeState.Running] };
        TreeNode parent = kind switch
        {
            "sequence" => new SequenceNode(off, next),
            "selector" => new SelectorNode(off, next),
            "parallel" => new ParallelNode(off, next),
            _ => new SequenceNode(new RepeatNode(off, times: 1), next),
        };
        tree = Add(new SequenceNode(parent, next));
        host.Run(0.1);

        Assert.DoesNotContain("next started", calls);
        Assert.False(parent.IsRunning);
    }

    [Fact]
    public void Nodes_share_variables_by_name()
    {
        BehaviourTree tree = Add(new WaitNode(1));
        tree.Share<float>("Direction").Value = 3;

        Assert.Equal(3, tree.FindShared<float>("Direction")?.Value);
        Assert.Null(tree.FindShared<float>("Speed"));
    }

    private static NodeState StateOf(string answer) => answer switch
    {
        "+" => NodeState.Success,
        "-" => NodeState.Failure,
        _ => NodeState.Running,
    };

    private static BehaviourTree Add(TreeNode root) => Scenes.Current.Add(new SceneObject()).Add(new BehaviourTree(root));

    /// <summary>Gives its answers one by one, the last for ever.</summary>
    private sealed class Leaf(string name, Action<string> write) : TreeNode
    {
        private int next;

        public required NodeState[] Answers { get; init; }

        protected override void OnLoaded() => write($"{name} loaded");

        protected override void OnStarted() => write($"{name} started");

        protected override void OnEnded() => write($"{name} ended");

        protected override NodeState OnUpdate(float delta)
        {
            write(name);
            return Answers[Math.Min(next++, Answers.Length - 1)];
        }
    }
}
