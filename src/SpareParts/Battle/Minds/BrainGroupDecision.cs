namespace Game.Battle;

/// <summary>Folds several decisions into one answer, starting from false. Every entry is evaluated, so all their effects happen.</summary>
public sealed class BrainGroupDecision(params IReadOnlyList<BrainGroupDecision.DecisionOperator> decisionOperators) : BrainDecision
{
    public enum BooleanOperator
    {
        AND = 0,
        OR = 1,

        /// <summary>The entry replaces the result so far.</summary>
        NONE = 2,
    }

    public override bool Decide(ActorBase actor)
    {
        bool result = false;
        for (int i = 0; i < decisionOperators.Count; i++)
        {
            bool value = decisionOperators[i].Decision.Decide(actor) != decisionOperators[i].IsNot;
            result = decisionOperators[i].Operator switch
            {
                BooleanOperator.AND => result && value,
                BooleanOperator.OR => result || value,
                _ => value,
            };
        }

        return result;
    }

    public sealed record DecisionOperator(BooleanOperator Operator, BrainDecision Decision, bool IsNot = false);
}
