namespace Game.Battle;

/// <summary>Undo actions that run once, newest first. One that fails is logged and does not stop the others.</summary>
internal sealed class UndoList
{
    private readonly Stack<Action> undos = [];

    public void Add(Action undo) => undos.Push(undo);

    public void Run()
    {
        while (undos.TryPop(out Action? undo))
            Listeners.Call(undo);
    }
}
