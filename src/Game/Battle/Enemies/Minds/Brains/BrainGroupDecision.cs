namespace Game.Battle;

/// <summary>Folds several decisions into one answer, starting from false. Every entry is evaluated, so all their effects happen.</summary>
public sealed class BrainGroupDecision(params IReadOnlyList<BrainGroupDecision.DecisionOperator> operators) : BrainDecision
{
    public enum BooleanOperator
    {
        And = 0,
        Or = 1,

        /// <summary>The entry replaces the result so far.</summary>
        None = 2,
    }

    public override bool Decide(ActorBase actor)
    {
        bool result = false;
        for (int i = 0; i < operators.Count; i++)
        {
            bool value = operators[i].Decision.Decide(actor) != operators[i].IsNot;
            result = operators[i].Operator switch
            {
                BooleanOperator.And => result && value,
                BooleanOperator.Or => result || value,
                _ => value,
            };
        }

        return result;
    }

    public sealed record DecisionOperator(BooleanOperator Operator, BrainDecision Decision, bool IsNot = false);
}
