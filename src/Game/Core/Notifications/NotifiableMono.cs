namespace Game.Core;

/// <summary>A mark whose condition the <see cref="NotifyManager"/> checks regularly while it is registered.</summary>
public interface INotifiable
{
    void Validate();
    void Register();
    void UnRegister();
}

/// <summary>
/// The red dot of a button or row. It is shown while any <see cref="NotifyCondition"/> and all
/// <see cref="AndOperatorCondition"/>s hold. The dot itself is the child named "Content".
/// </summary>
public class NotifiableMono : Component, INotifiable
{
    private readonly List<NotifyCondition> conditions = [];
    private readonly List<AndOperatorCondition> andConditions = [];
    private SceneObject? content;

    /// <summary>Whether the dot is shown.</summary>
    public bool LastActive { get; private set; }

    /// <summary>Evaluates the conditions at once.</summary>
    public void Validate()
    {
        if (conditions.Count == 0)
            return;

        bool isShown = HasReason() && IsAllowed();
        Show(isShown);
    }

    /// <summary>Uses only the given condition until the next regular check.</summary>
    public void Validate(Func<bool> condition)
    {
        if (conditions.Count > 0)
            Show(condition());
    }

    public void Register() => NotifyManager.Instance.AddNotify(this);

    public void UnRegister() => NotifyManager.Instance.RemoveNotify(this);

    protected override void OnEnabled()
    {
        conditions.Clear();
        andConditions.Clear();

        for (SceneObject? at = Object; at != null; at = at.Parent)
        {
            at.FindAll(conditions);
            at.FindAll(andConditions);
        }

        content ??= Object.FindNamed("Content");
        content?.SetActive(false);
        LastActive = false;

        Register();
        Undo(UnRegister);
        NotifyManager.Instance.Validate(this);
    }

    private bool HasReason()
    {
        for (int i = 0; i < conditions.Count; i++)
        {
            if (conditions[i].Validate())
                return true;
        }

        return false;
    }

    private bool IsAllowed()
    {
        for (int i = 0; i < andConditions.Count; i++)
        {
            if (!andConditions[i].Validate())
                return false;
        }

        return true;
    }

    private void Show(bool isShown)
    {
        if (LastActive == isShown)
            return;

        LastActive = isShown;
        content?.SetActive(isShown);
    }
}
