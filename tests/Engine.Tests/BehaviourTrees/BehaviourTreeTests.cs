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
    public void Parent_nodes_combine_the_results_of_their_children(string kind, string answers, NodeState expected, string asked)
    {
        TreeNode[] leaves = [.. answers.Split(' ').Select((answer, i) => new Leaf($"{i}", calls.Add) { Answers = [StateOf(answer)] })];
        TreeNode parent = kind == "sequence" ? new SequenceNode(leaves) : new SelectorNode(leaves);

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
            new Leaf("begin", calls.Add) { Answers = [NodeState.Success] },
            new Leaf("walk", calls.Add) { Answers = [NodeState.Running] }));
        host.Run(0.1);
        calls.Clear();

        tree.IsOn = false;
        host.Run(0.1);
        Assert.Equal(["walk ended"], calls);

        tree.IsOn = true;
        host.Frame();
        Assert.Equal(["walk ended", "begin started", "begin", "begin ended", "walk started", "walk"], calls);
    }

    [Theory]
    [InlineData("sequence", NodeState.Success)]
    [InlineData("selector", NodeState.Failure)]
    public void A_tree_that_a_node_switches_off_runs_no_further_node(string kind, NodeState answer)
    {
        BehaviourTree? tree = null;
        Leaf off = new("off", call => tree?.IsOn &= call != "off") { Answers = [answer] };
        Leaf next = new("next", calls.Add) { Answers = [NodeState.Running] };
        TreeNode parent = kind == "sequence" ? new SequenceNode(off, next) : new SelectorNode(off, next);
        tree = Add(new SequenceNode(parent, next));
        host.Run(0.1);

        Assert.DoesNotContain("next started", calls);
        Assert.False(parent.IsRunning);
    }

    [Fact]
    public void Nodes_share_variables_by_name()
    {
        BehaviourTree tree = Add(new Leaf("wait", calls.Add) { Answers = [NodeState.Running] });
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
